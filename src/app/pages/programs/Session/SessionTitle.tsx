import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { TargetIcon, ToolIcon } from '~/app/atoms/icons/contentIcons';
import { sortAndFilterTags } from '~/features/catalogue/tagLabels';
import { DoneSessionButton } from '~/features/programs/done/DoneSessionButton';
import { ExerciseTagsPresentation } from '~/features/programs/presentation/ExerciseTagsPresentation';
import { SessionContentType, useSessionContext } from '~/features/programs/SessionContext';
import type { useSession } from '~/features/programs/session/useSession';

type SessionTitleProps = Pick<ReturnType<typeof useSession>, 'tags'> & { activeTimeTimerId: string };

export function SessionTitle({ tags, activeTimeTimerId }: SessionTitleProps) {
  const { session, sessionContentType } = useSessionContext();
  const [tools, bodyZones] = sortAndFilterTags(tags);
  return (
    <Rows>
      <Heading>
        <DoneSessionButton mode="icon-button" activeTimeTimerId={activeTimeTimerId} />
        <Name accessibilityRole="header">{session.name.localized}</Name>
      </Heading>
      {sessionContentType === SessionContentType.Videos && (
        <Facts>
          <ExerciseTagsPresentation tags={tools.tags}>{icon => <ToolIcon {...icon} />}</ExerciseTagsPresentation>
          {bodyZones.tags.length > 0 && (
            <ExerciseTagsPresentation tags={bodyZones.tags}>
              {icon => <TargetIcon {...icon} />}
            </ExerciseTagsPresentation>
          )}
        </Facts>
      )}
    </Rows>
  );
}

const Rows = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme }) => theme.margins.x6}px ${({ theme }) => theme.margins.x4}px;
`;

const Heading = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Name = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  flex: 1;
`;

const Facts = styled.View`
  padding: ${({ theme }) => theme.margins.x2}px ${({ theme }) => theme.margins.x4}px;
  border: 1px solid ${({ theme }) => theme.colors.background.separatorOverPage};
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
`;
