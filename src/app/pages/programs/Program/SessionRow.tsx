import styled, { useTheme } from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { PublicationCalendarIcon } from '~/app/atoms/icons/programIcons';
import { TagType } from '~/core/schemaEnums';
import { getPublicationDateAnnouncementIfRelevant } from '~/features/catalogue/cards/getPublicationDateAnnouncementIfRelevant';
import { getTagsListLabel, sortAndFilterTags, uniqTagsById } from '~/features/catalogue/tagLabels';
import type { Program } from '~/features/programs/documents';
import { DoneSessionButton } from '~/features/programs/done/DoneSessionButton';
import { SessionContextProvider } from '~/features/programs/SessionContext';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import { isSessionPublished } from './publication';

type Session = Program['weeks'][number]['sessions'][number];

type SessionRowProps = {
  session: Session;
  programId: string;
  programTools: Program['requiredTools'];
  categoryId?: string;
};

/** A session in its week: done or not, and what it takes. */
export function SessionRow({ session, programId, programTools, categoryId }: SessionRowProps) {
  if (!isSessionPublished(session)) return <NotPublishedSession session={session} />;

  const open = () =>
    navigate('Session', { id: session.id, programId, categoryId, pageContext: NavigationTabRef.Training });
  const pictureUrl = getPictureUrl(session);
  const tools = getToolsLabel(session, programTools);
  return (
    <Row>
      <SessionContextProvider session={session} previewOnly>
        <DoneSessionButton mode="icon-button" />
      </SessionContextProvider>
      <SessionCard noPadding onPress={open}>
        {!!pictureUrl && <Picture source={pictureUrl} />}
        <Texts>
          <Name>{session.name.localized}</Name>
          {!!tools && <Secondary>{tools}</Secondary>}
        </Texts>
      </SessionCard>
    </Row>
  );
}

function NotPublishedSession({ session: { name, publicationDate } }: { session: Session }) {
  const { cardDisabled } = useTheme().colors.text;
  return (
    <Row>
      <DisabledSquare>
        <PublicationCalendarIcon color={cardDisabled} />
      </DisabledSquare>
      <DisabledBox>
        <DisabledName>{name.localized}</DisabledName>
        <DisabledText>{getPublicationDateAnnouncementIfRelevant(publicationDate)}</DisabledText>
      </DisabledBox>
    </Row>
  );
}

function getPictureUrl({ videos, exerciseList }: Session) {
  const video = videos[0]?.video ?? exerciseList?.exerciseSets[0]?.exercises[0]?.video;
  return video?.thumbnailImage?.url;
}

const toolTypes: readonly TagType[] = [TagType.RequiredTool, TagType.BaseTool];

/** An exercise list takes the tools of its program. */
function getToolsLabel({ exerciseListId, videos }: Session, programTools: Program['requiredTools']) {
  if (exerciseListId) return getTagsListLabel(programTools);
  const tools = uniqTagsById(videos.map(({ video }) => video.exerciseTags)).filter(({ type }) =>
    toolTypes.includes(type),
  );
  return getTagsListLabel(sortAndFilterTags(tools).flatMap(({ tags }) => tags));
}

const PICTURE_SIZE = 60;

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const SessionCard = styled(Card)`
  flex: 1;
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
  min-height: ${({ theme }) => PICTURE_SIZE + 2 * theme.margins.x3}px;
  padding: ${({ theme }) => theme.margins.x3}px;
`;

const Picture = styled(AppImage)`
  width: ${PICTURE_SIZE}px;
  height: ${PICTURE_SIZE}px;
  border-radius: ${({ theme }) => theme.borderRadius.small}px;
  background-color: ${({ theme }) => theme.colors.background.components.PhotoPlaceholder};
`;

const Texts = styled.View`
  flex: 1;
`;

const Name = styled(AppText).attrs({ numberOfLines: 2 })`
  ${({ theme }) => theme.fonts.title_M.css}
  color: ${({ theme }) => theme.colors.text.card};
`;

const Secondary = styled(AppText).attrs({ numberOfLines: 2 })`
  ${({ theme }) => theme.fonts.body_S.css}
  color: ${({ theme }) => theme.colors.text.cardSecondary};
`;

const Bordered = styled.View`
  border: 1px solid ${({ theme }) => theme.colors.text.cardDisabled};
`;

const DisabledSquare = styled(Bordered)`
  align-items: center;
  justify-content: center;
  width: 40px;
  height: 40px;
  border-radius: ${({ theme }) => theme.borderRadius.small}px;
`;

const DisabledBox = styled(Bordered)`
  flex: 1;
  padding: ${({ theme }) => theme.margins.x4}px;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
`;

const DisabledName = styled(Name)`
  color: ${({ theme }) => theme.colors.text.cardDisabled};
`;

const DisabledText = styled(Secondary)`
  color: ${({ theme }) => theme.colors.text.cardDisabled};
`;
