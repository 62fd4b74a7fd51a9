/*
 * Keeps the chosen intensity feel and submits it to generate the programs that should follow.
 * Confirming is enabled once a feel is chosen, and success is reported after the simulated
 * computation, if there is one.
 */
import { useState } from 'react';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import type { ProgramIntensityFeel } from '~/core/schemaEnums';
import { useGenerateMyRecommendedSubsequentPrograms } from '~/features/programs/subsequent/useGenerateMyRecommendedSubsequentPrograms';

/** The user sees that the next programs are chosen with care. */
const SIMULATION_MS = 3000;

type Options = { programId: string; onSubmitSuccess: () => void };

export function useProgramIntensityFeelForm({ programId, onSubmitSuccess }: Options) {
  const [selectedFeelId, setSelectedFeelId] = useState<ProgramIntensityFeel>();
  const { generatePrograms } = useGenerateMyRecommendedSubsequentPrograms();
  const [simulateComputation, isSimulatingComputation] = useLoadingCallback(
    () => new Promise(resolve => setTimeout(resolve, SIMULATION_MS)),
  );
  const [onSubmit, isSubmitting] = useLoadingCallback(async () => {
    if (!selectedFeelId) return;
    const { hasFailed, hasRecommendedSubsequentPrograms } = await generatePrograms(programId, selectedFeelId);
    // The choice stays as it was, so the user can submit it again.
    if (hasFailed) return;
    // Awaited within the submission, so onSubmitSuccess cannot run before the display ends.
    // Without recommendations the wait is skipped.
    if (hasRecommendedSubsequentPrograms) await simulateComputation();
    onSubmitSuccess();
  });
  return {
    selectedFeelId,
    setSelectedFeelId,
    isConfirmButtonEnabled: !!selectedFeelId,
    isSimulatingComputation,
    onSubmit,
    isSubmitting,
  };
}
