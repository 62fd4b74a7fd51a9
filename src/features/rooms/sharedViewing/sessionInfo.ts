import { checkVideoValidity } from '~/features/video/checkVideoValidity';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { SharedSession } from '~/platform/sharePlay/types';
import { writeQuery } from '../invitations/roomLinks';

export type SharedSessionInfo = {
  contentId: string;
  videoId: string;
  /** Whoever starts a session signs the video's file for all. */
  videoQueryParams: string;
  pageContext: NavigationTabRef;
  categoryId?: string;
};

const isFilled = (value: unknown): value is string => typeof value === 'string' && value !== '';

/** It comes from another phone. Without what opens and plays the video it is nothing to this app. */
export function readSessionInfo({ extraInfo }: SharedSession): SharedSessionInfo | undefined {
  let values: Record<string, unknown> | null;
  try {
    values = JSON.parse(extraInfo);
  } catch (error) {
    console.warn('Could not parse session', error);
    return undefined;
  }
  const { contentId, videoId, videoQueryParams, pageContext, categoryId } = values ?? {};
  if (!isFilled(contentId) || !isFilled(videoId) || !isFilled(videoQueryParams)) return undefined;
  return {
    contentId,
    videoId,
    videoQueryParams,
    pageContext: Object.values(NavigationTabRef).find(tab => tab === pageContext) ?? NavigationTabRef.Training,
    ...(isFilled(categoryId) && { categoryId }),
  };
}

/** What signs a file's address. */
export function readSignature(fileUrl: string) {
  const parameters = new URLSearchParams(fileUrl.split('?')[1]);
  return Object.fromEntries([...parameters].sort(([one], [other]) => (one < other ? -1 : 1)));
}

export const writeSessionInfo = (info: Omit<SharedSessionInfo, 'videoQueryParams'> & { fileUrl: string }) => {
  const { fileUrl, ...rest } = info;
  return JSON.stringify({ ...rest, videoQueryParams: writeQuery(readSignature(fileUrl)) });
};

/** The same file, signed for the session, or by the server for this user once that is over. */
export function getSharedFileUrl(fileUrl: string, { videoQueryParams }: SharedSessionInfo) {
  const sharedUrl = `${fileUrl.split('?')[0]}?${videoQueryParams}`;
  return checkVideoValidity(sharedUrl) ? sharedUrl : fileUrl;
}
