import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { CalendarIcon, LevelIcon, TargetIcon, TimerIcon, ToolIcon } from '~/app/atoms/icons/contentIcons';
import { ClockIcon } from '~/app/atoms/icons/programIcons';
import { CoachesPresentation } from '~/features/catalogue/presentation/CoachesPresentation';
import { ComplementaryDownloadableFileAsset } from '~/features/catalogue/presentation/ComplementaryDownloadableFileAsset';
import { ComplementaryMealPlans } from '~/features/catalogue/presentation/ComplementaryMealPlans';
import { getSeparatedCoaches } from '~/features/catalogue/presentation/coaches';
import { ParticipantsBlock } from '~/features/catalogue/presentation/ParticipantsBlock';
import { PresentationBlock } from '~/features/catalogue/presentation/PresentationBlock';
import type { Program } from '~/features/programs/documents';
import { ExerciseTagsPresentation } from '~/features/programs/presentation/ExerciseTagsPresentation';
import { IconPresentation } from '~/features/programs/presentation/IconPresentation';

const ORIGIN = 'program-infos';

/** Who and what a program is for. */
export function AboutTab({ program }: { program: Program }) {
  const { i18n } = useLingui();
  const {
    id,
    description,
    presentationImage: image,
    landscapePresentationVideo: video,
    enrolledUserCount,
    downloadableFileAssetComplementaryContent: nutritionGuide,
    mealPlanComplementaryContents: mealPlans,
  } = program;
  const { guests, professionals } = getSeparatedCoaches(program.coaches);
  return (
    <Column>
      {enrolledUserCount > 0 && <Participants enrolledUserCount={enrolledUserCount} id={id} />}
      <ProgramPresentationContent program={program} />
      <PresentationBlock
        presentation={{ id, description, image, video, enrolledUserCount }}
        hideParticipantsBlock
        hideSeparator
        hasAdditionalPresentationInfo={hasFacts(program)}
      />
      {nutritionGuide?.downloadableFileAsset && (
        <NutritionGuide complementaryContent={nutritionGuide} origin={ORIGIN} />
      )}
      {!!mealPlans?.length && <MealPlans complementaryContents={mealPlans} origin={ORIGIN} />}
      {guests.length > 0 && (
        <CoachesPresentation
          label={i18n._('{0, plural, one {Guest:} other {Guests:}}', { 0: guests.length })}
          coaches={guests}
        />
      )}
      {professionals.length > 0 && (
        <CoachesPresentation
          label={i18n._('{0, plural, one {Coach :} other {Coaches :}}', { 0: professionals.length })}
          coaches={professionals}
        />
      )}
    </Column>
  );
}

/** How long a session takes isn't enough. */
function hasFacts({
  duration,
  frequency,
  intensity,
  bodyZones,
  macroObjectives,
  requiredTools,
  optionalTools,
}: Program) {
  const tags = [...macroObjectives, ...requiredTools, ...optionalTools];
  return tags.length > 0 || [duration, frequency, intensity, bodyZones].some(Boolean);
}

function ProgramPresentationContent({ program }: { program: Program }) {
  const { intensity, bodyZones, duration, frequency, sessionsDuration, requiredTools, optionalTools } = program;
  const facts = [
    { text: intensity, Icon: LevelIcon },
    { text: bodyZones, Icon: TargetIcon },
    { text: duration, Icon: ClockIcon },
    { text: frequency, Icon: CalendarIcon },
    { text: sessionsDuration, Icon: TimerIcon },
  ];
  return (
    <Facts>
      {facts.map(
        ({ text, Icon }) =>
          text && (
            <IconPresentation key={text.id} text={text}>
              {icon => <Icon {...icon} />}
            </IconPresentation>
          ),
      )}
      {requiredTools.length > 0 && (
        <ExerciseTagsPresentation tags={requiredTools} optionalTags={optionalTools}>
          {icon => <ToolIcon {...icon} />}
        </ExerciseTagsPresentation>
      )}
    </Facts>
  );
}

const Column = styled.View`
  gap: ${({ theme }) => theme.margins.x6}px;
`;

const Participants = styled(ParticipantsBlock)`
  margin: 0 ${({ theme }) => theme.margins.x4}px;
`;

const NutritionGuide = styled(ComplementaryDownloadableFileAsset)`
  margin: 0 ${({ theme }) => theme.margins.x4}px;
`;

const MealPlans = styled(ComplementaryMealPlans)`
  margin: 0 ${({ theme }) => theme.margins.x4}px;
`;

const Facts = styled.View`
  margin: 0 ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme }) => theme.margins.x4}px;
  border: 1.5px solid ${({ theme }) => theme.colors.background.separatorOverPage};
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
`;
