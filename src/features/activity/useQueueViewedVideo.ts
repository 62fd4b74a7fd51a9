import { useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { userSelector } from '~/features/user/userSlice';
import { addViewedVideoToQueue } from './pendingActivitiesSlice';

/** Gives the function that keeps a video seen now until the server is back in reach. */
export function useQueueViewedVideo() {
  const dispatch = useDispatch();
  const userId = useSelector(userSelector)?.id;
  return useCallback((videoId: string) => void dispatch(addViewedVideoToQueue(videoId, userId)), [dispatch, userId]);
}
