import { useIsFocused } from '@react-navigation/native';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { InfoButton } from '~/app/atoms/InfoButton/InfoButton';
import { useModal } from '~/app/atoms/Modal/useModal';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';
import type { StandaloneVideo } from '~/features/rooms/video/useStandaloneVideo';
import { VideoActionList } from '~/features/video/details/VideoActionList';
import { VideoMetaData } from '~/features/video/details/VideoMetaData';
import { VideoInfosBar } from '~/features/video/infos/VideoInfosBar';

/** The video's name, and all about it on a press. */
export function VideoInfo({ video }: { video: StandaloneVideo }) {
  const { text, background } = useTheme().colors;
  const { isModalVisible, showModal, hideModal } = useModal();
  // Its links open other pages, which it must not cover.
  const isFocused = useIsFocused();
  const { content } = video;
  const title = content?.displayName?.localized || video.title;
  return (
    <Row>
      <Title accessibilityRole="header">{title}</Title>
      <InfoButton onPress={showModal} />
      <ModalWithTitle title={title} visible={isModalVisible && isFocused} onRequestClose={hideModal}>
        <Content>
          <VideoInfosBar video={video} separatorColor={background.separatorOverPage} textColor={text.overPage} />
          {content && (
            <VideoActionList
              contentId={content.id}
              isDone={content.isDone}
              isFavorite={content.isFavorite}
              title={content.displayName}
              video={video}
              withVisioButton={false}
              withPlanButton={false}
              withNoteButton={false}
              withShareButton={false}
            />
          )}
          <VideoMetaData video={video} />
        </Content>
      </ModalWithTitle>
    </Row>
  );
}

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
  margin: ${({ theme }) => theme.margins.x4}px ${({ theme }) => theme.margins.x4}px 0;
`;

const Title = styled(AppText).attrs({ numberOfLines: 1 })`
  ${({ theme }) => theme.fonts.title_M.css}
  flex: 1;
`;

const Content = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  width: 100%;
`;
