import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import { openNextSession } from '../openNextSession';
import { getProgramProgression } from '../programProgression';
import type { EnrolledProgram } from '../progressDocuments';
import { InProgressPortraitCard } from './InProgressPortraitCard';

type ProgramInProgressPortraitCardProps = {
  program: EnrolledProgram;
  isFullWidth?: boolean;
  compact?: boolean;
  style?: StyleProp<ViewStyle>;
};

export const ProgramInProgressPortraitCard = memo(({ program, ...look }: ProgramInProgressPortraitCardProps) => {
  const { id, title, image, expectedRegularSessionCount, myProgress } = program;
  const progression = getProgramProgression(expectedRegularSessionCount, true, myProgress);
  return (
    <InProgressPortraitCard
      {...look}
      title={title.localized}
      imageUrl={image?.url}
      progressionPercentage={progression.progressionPercentage}
      goToPage={() => navigate('Program', { id, pageContext: NavigationTabRef.Training })}
      resumeContent={() => openNextSession(id, progression)}
    />
  );
});
