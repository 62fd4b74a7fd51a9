import { useState } from 'react';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { useStateForKey } from '~/core/hooks/useStateForKey';
import { type BodyPartKey, type BodyValues, bodyPartKeys } from '~/features/body/bodyParts';
import { type BodyEvolutionViewMode, useSaveBodyPartData } from '~/features/body/useSaveBodyPartData';

type Options = {
  initialBodyData: BodyValues | undefined;
  bodyEvolutionViewMode: BodyEvolutionViewMode;
  calendarDate: string;
  lastOf7Days: string;
};

const NO_EDITS: BodyValues = {};

/** What the user has changed and not saved. It belongs to one set of values and one day: on others it is gone. */
export function useBodyStateModification({ initialBodyData, ...target }: Options) {
  const { saveBodyPartData } = useSaveBodyPartData(target);
  const key = [target.bodyEvolutionViewMode, target.calendarDate];
  const [edits, setEdits] = useStateForKey(key, NO_EDITS);
  const hasInvalidValue = bodyPartKeys.some(part => Number.isNaN(edits[part]));
  const hasAddedNewMeasurement =
    hasInvalidValue ||
    bodyPartKeys.some(part => part in edits && (edits[part] || null) !== (initialBodyData?.[part] || null));
  /** They are on their way to the server, also when the page is left. */
  const [sentEdits, setSentEdits] = useState<BodyValues>();
  const canSave = hasAddedNewMeasurement && !hasInvalidValue;

  const [onUpdate, isUpdating] = useLoadingCallback(async () => {
    if (!canSave) return;
    setSentEdits(edits);
    const isSaved = await saveBodyPartData(edits);
    setSentEdits(undefined);
    if (!isSaved) return;
    // What was changed meanwhile is still to be saved.
    setEdits(key, latest => {
      const unsaved = bodyPartKeys.filter(part => part in latest && latest[part] !== edits[part]);
      return Object.fromEntries(unsaved.map(part => [part, latest[part]]));
    });
  });

  return {
    bodyMeasurement: edits,
    hasUnsentEdits: hasAddedNewMeasurement && edits !== sentEdits,
    canSave,
    onBodyValueChanged: (value: number | null, bodyPart: BodyPartKey) =>
      setEdits(key, latest => (latest[bodyPart] === value ? latest : { ...latest, [bodyPart]: value })),
    onUpdate,
    isUpdating,
  };
}
