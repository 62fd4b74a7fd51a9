import type { Gender } from '~/core/schemaEnums';
import { remoteConfiguration } from '~/platform/remoteConfiguration';

/** The welcome video for an occasion such as "postSignUp". The remote configuration has one for women and one for men. */
export function getRemoteVideoId(videoType: string | undefined, gender: Gender | null | undefined) {
  if (!videoType || !gender) return undefined;
  const key = `WELCOME_VIDEO_${videoType.toUpperCase()}_ID${gender === 'MALE' ? '_MALE' : ''}`;
  return remoteConfiguration.getText(key) || undefined;
}
