import { isPast } from 'date-fns';
import { randomUUID } from 'expo-crypto';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { PickedImage } from '~/app/atoms/PhotoPicker/useImagePicker';
import { dateService } from '~/core/dates/dateService';
import { removeCopy } from '~/platform/photoPicker/removeCopy';
import type { PhotoToAdd } from './useTransformationPhotoChanges';

/** A photo between its being picked and its being on the server. */
type Draft = PhotoToAdd & { isBeingSent: boolean };

/** Today also for the photos of a camera whose clock is ahead. */
const getDefaultCalendarDateOfTaking = (creationDate?: Date) =>
  dateService.formatToCalendarDate(creationDate && isPast(creationDate) ? creationDate : new Date());

/**
 * Asks for the day of each picked photo, then sends it. One that could not be sent is asked for again, with its day:
 * what the app's own camera took exists nowhere else. The device keeps no copy of what was sent or given up.
 */
export function useAddTransformationPhotoForm(addTransformationPhoto: (photo: PhotoToAdd) => Promise<boolean>) {
  const [drafts, setDrafts] = useState<readonly Draft[]>([]);
  const asked = drafts.find(({ isBeingSent }) => !isBeingSent);
  const kept = useRef({ drafts, isGone: false });
  kept.current.drafts = drafts;

  const onImagePick = useCallback(({ creationDate, ...image }: PickedImage) => {
    const calendarDateOfTaking = getDefaultCalendarDateOfTaking(creationDate);
    const draft = { ...image, calendarDateOfTaking, idempotencyKey: randomUUID(), isBeingSent: false };
    setDrafts(others => [...others, draft]);
  }, []);

  const replace = (draft: Draft, ...next: Draft[]) =>
    setDrafts(all => all.flatMap(other => (other.idempotencyKey === draft.idempotencyKey ? next : other)));

  async function onSubmit(calendarDateOfTaking: string) {
    if (!asked) return;
    const draft = { ...asked, calendarDateOfTaking };
    replace(draft, { ...draft, isBeingSent: true });
    const isSent = await addTransformationPhoto(draft);
    if (isSent || kept.current.isGone) removeCopy(draft.path);
    if (isSent) replace(draft);
    else replace(draft, { ...draft, isBeingSent: false });
  }

  function onCancel() {
    if (!asked) return;
    removeCopy(asked.path);
    replace(asked);
  }

  // Whoever signs out has given them up.
  useEffect(() => {
    const { current } = kept;
    current.isGone = false;
    return () => {
      current.isGone = true;
      for (const { path, isBeingSent } of current.drafts) if (!isBeingSent) removeCopy(path);
    };
  }, []);

  return { photoToDate: asked, onImagePick, onSubmit, onCancel };
}
