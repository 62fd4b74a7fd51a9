/** The category under which visits of the offline pages are counted. */
export const offlineVideoAnalyticsCategory = 'offline_videos';
