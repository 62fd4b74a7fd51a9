import { useCallback } from 'react';
import { useChange } from '~/core/client/useChange';
import type { ProgramIntensityFeel } from '~/core/schemaEnums';
import { firstSubsequentPrograms, GENERATE_RECOMMENDED_SUBSEQUENT_PROGRAMS } from './documents';

/** Asks what should follow a program that felt too hard, too easy or just right. */
export function useGenerateMyRecommendedSubsequentPrograms() {
  const [generate, { isLoading }] = useChange(GENERATE_RECOMMENDED_SUBSEQUENT_PROGRAMS);

  /** After a failure, of which the user has been told, there are no programs. */
  const generatePrograms = useCallback(
    async (previousProgramId: string, previousProgramIntensityFeel: ProgramIntensityFeel) => {
      const input = { previousProgramId, previousProgramIntensityFeel };
      const { data } = await generate({ input, ...firstSubsequentPrograms });
      const programs = data?.generateRecommendedSubsequentPrograms.user.recommendedSubsequentPrograms ?? [];
      return { hasFailed: !data, hasRecommendedSubsequentPrograms: programs.length > 0 };
    },
    [generate],
  );
  return { generatePrograms, isLoading };
}
