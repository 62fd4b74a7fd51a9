import styled, { useTheme } from 'styled-components/native';
import { PlayIcon } from '~/app/atoms/icons/interfaceIcons';

/** What starts a video, drawn so that it shows on any poster. */
export function PlayArrow() {
  const { overMedia } = useTheme().colors.text;
  return (
    <Disc>
      <PlayIcon isPaused size={36} color={overMedia} />
    </Disc>
  );
}

const Disc = styled.View`
  width: 64px;
  height: 64px;
  border-radius: 32px;
  align-items: center;
  justify-content: center;
  /* The triangle's weight lies on its left. */
  padding-left: 3px;
  background-color: rgba(0, 0, 0, 0.45);
`;
