/*
 * Draws the small buttons at the foot of a carousel card. The info button is there in every case,
 * the trailer button only when a video is available, and both just call the handlers they are
 * given.
 */
import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { InfoIcon, PlayIcon } from '~/app/atoms/icons/interfaceIcons';
import type { InfoCardFooter } from '../cards/ThumbnailInfoCard';

type IconProps = { color: string };

/**
 * These icons are defined outside the component so that they stay the same component types between
 * renders. Created inline, they would be new types each time and React would mount them afresh.
 */
const PlayArrow = ({ color }: IconProps) => <PlayIcon isPaused size={15} color={color} />;
const Info = ({ color }: IconProps) => <InfoIcon size={18} color={color} />;
const FilledInfo = ({ color }: IconProps) => <InfoIcon size={18} color={color} filled />;

/** The buttons at the lower end of a carousel's card: its teaser, if there is one, and its facts. */
export function BottomButtonsCarouselProgramCard({
  isVideoAvailable,
  isInfoIconFilled,
  onPlayButtonPress,
  onPressInfo,
}: InfoCardFooter) {
  const { i18n } = useLingui();
  const look = { variant: 'overMedia', buttonSize: 'SMALL' } as const;
  return (
    <Buttons>
      {isVideoAvailable && (
        <AppButton {...look} outline title={i18n._('Trailer')} LeftComponent={PlayArrow} onPress={onPlayButtonPress} />
      )}
      <AppButton
        {...look}
        title={i18n._('Info')}
        LeftComponent={isInfoIconFilled ? FilledInfo : Info}
        onPress={onPressInfo}
      />
    </Buttons>
  );
}

/**
 * With box-none the row itself takes no touches, only its buttons do, so a tap between them
 * reaches the card beneath.
 */
const Buttons = styled.View.attrs({ pointerEvents: 'box-none' })`
  flex-direction: row;
  justify-content: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;
