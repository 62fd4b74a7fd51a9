import { useToggle } from '~/core/client/useToggle';
import { DONE_CONTENT_FRAGMENT, MARK_CONTENT_DONE } from '~/features/programs/done/documents';

/** Marks a video as seen, or takes that back, on every screen at once. */
export const useToggleContentDone = ({ contentId, isDone }: { contentId: string; isDone: boolean }) =>
  useToggle(MARK_CONTENT_DONE, {
    isOn: isDone,
    getVariables: isOn => ({ isDone: isOn, contentId }),
    update: (cache, isOn) =>
      cache.writeFragment({
        id: `Content:${contentId}`,
        fragment: DONE_CONTENT_FRAGMENT,
        data: { __typename: 'Content', id: contentId, isDone: isOn },
      }),
  });
