import { useLingui } from '@lingui/react';
import type { ReactNode } from 'react';
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedReaction, useAnimatedStyle } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { MicroIcon, PhoneIcon, SwitchCameraIcon, VideoIcon } from '~/app/atoms/icons/callIcons';
import { useModal } from '~/app/atoms/Modal/useModal';
import { SocketConnectionStatus } from '~/features/rooms/connection/SocketConnectionStatus';
import { useStreamContext } from '~/features/rooms/StreamContext';
import { EndCallModal } from './EndCallModal';

type StreamActionButtonsProps = {
  isFullscreen?: boolean;
  /** From 0 to 1, as the player's controls come: the buttons come and go with them. */
  controlsAnimatedValueRef?: SharedValue<number>;
  style?: StyleProp<ViewStyle>;
};

/** What the user can do in a call. */
export function StreamActionButtons({
  isFullscreen = false,
  controlsAnimatedValueRef,
  style,
}: StreamActionButtonsProps) {
  const { i18n } = useLingui();
  const { components } = useTheme().colors.text;
  const stream = useStreamContext();
  const { isMyMicrophoneMuted, isMyVideoStreaming, socketConnectionStatus } = stream;
  const { isModalVisible, showModal, hideModal } = useModal();
  const areControlsHidden = useAreControlsHidden(controlsAnimatedValueRef);
  const fade = useAnimatedStyle(() => ({ opacity: controlsAnimatedValueRef?.value ?? 1 }));
  const getColor = (isEnabled: boolean) =>
    isEnabled ? components.StreamActionButton : components.StreamActionButtonEnabled;
  const isConnected =
    socketConnectionStatus === SocketConnectionStatus.in_room ||
    socketConnectionStatus === SocketConnectionStatus.connected;

  return (
    <Animated.View style={[style, fade]} pointerEvents={areControlsHidden ? 'none' : 'box-none'}>
      <Row aria-hidden={areControlsHidden}>
        <StreamActionButton
          label={isMyMicrophoneMuted ? i18n._('Turn the microphone on') : i18n._('Turn the microphone off')}
          enabled={isMyMicrophoneMuted}
          onPress={isMyMicrophoneMuted ? stream.unmuteMyMicrophone : stream.muteMyMicrophone}
        >
          <MicroIcon muted={isMyMicrophoneMuted} color={getColor(isMyMicrophoneMuted)} />
        </StreamActionButton>
        <StreamActionButton
          label={isMyVideoStreaming ? i18n._('Turn the camera off') : i18n._('Turn the camera on')}
          enabled={!isMyVideoStreaming}
          onPress={isMyVideoStreaming ? stream.stopStreamingVideo : stream.startStreamingVideo}
        >
          <VideoIcon disabled={!isMyVideoStreaming} color={getColor(!isMyVideoStreaming)} />
        </StreamActionButton>
        <StreamActionButton label={i18n._('Use the other camera')} onPress={stream.switchVideoDevice}>
          <SwitchCameraIcon color={getColor(false)} />
        </StreamActionButton>
        {!isFullscreen && isConnected && (
          <StreamActionButton label={i18n._('Leave the call')} type="destructive" onPress={showModal}>
            <PhoneIcon />
          </StreamActionButton>
        )}
        {!isFullscreen && socketConnectionStatus === SocketConnectionStatus.disconnected && (
          <StreamActionButton label={i18n._('Join the call')} type="constructive" onPress={() => void stream.connect()}>
            <PhoneIcon isAccept />
          </StreamActionButton>
        )}
      </Row>
      <EndCallModal isModalVisible={isModalVisible} hideModal={hideModal} endCall={stream.endCall} />
    </Animated.View>
  );
}

function useAreControlsHidden(controlsAnimatedValueRef?: SharedValue<number>) {
  const [areHidden, setAreHidden] = useState(false);
  useAnimatedReaction(
    () => controlsAnimatedValueRef?.value === 0,
    (isHidden, wasHidden) => {
      if (isHidden !== wasHidden) scheduleOnRN(setAreHidden, isHidden);
    },
  );
  return areHidden;
}

type StreamActionButtonProps = {
  /** For screen readers. */
  label: string;
  /** Highlighted: what it stands for isn't as usual. */
  enabled?: boolean;
  type?: 'normal' | 'constructive' | 'destructive';
  onPress: () => void;
  children: ReactNode;
};

function StreamActionButton({ label, enabled = false, type = 'normal', ...props }: StreamActionButtonProps) {
  const { success, error, components } = useTheme().colors.background;
  const normal = enabled ? components.StreamActionButtonEnabled : components.StreamActionButton;
  const color = { normal, constructive: success, destructive: error }[type];
  return <Disc accessibilityLabel={label} activeOpacity={0.6} $color={color} {...props} />;
}

const Row = styled.View`
  flex-direction: row;
  justify-content: center;
`;

const Disc = styled(AppPressable)<{ $color: string }>`
  align-items: center;
  justify-content: center;
  width: 48px;
  height: 48px;
  margin: 0 ${({ theme }) => theme.margins.x2}px;
  border-radius: 24px;
  background-color: ${({ $color }) => $color};
`;
