/*
 * Turns the numeric reasons of the cast service into names for the logs. A name's position in its
 * list is its code, so adding or dropping one in the middle shifts all that follow. The two
 * functions at the end choose a list by platform, and the logging falls back to the bare number
 * when they find no name.
 */
import { os } from '~/platform/os';

/**
 * The undefined makes callers deal with a code that is in no list.
 */
type Names = Record<number, string | undefined>;

/** Each code is a name's place in the list that begins with it. */
const nameFrom = (first: number, names: string): Names =>
  Object.fromEntries(
    names
      .trim()
      .split(/\s+/)
      .map((name, index) => [first + index, name]),
  );

const androidReasons = nameFrom(
  0,
  `UNKNOWN_REASON CAST_INTERNAL_ERROR CASTING_STOPPED RECEIVER_APP_NOT_RUNNING SESSION_START_FAILED
  SESSION_RESUME_FAILED CAST_SOCKET_ERROR CAST_TIMEOUT NETWORK_ERROR CASTING_ROUTE_CHANGED APPLICATION_LAUNCH_ERROR
  CAST_CANCELLED`,
);

/**
 * The list begins at -1, so UNKNOWN is -1, NONE is 0 and APP_BACKGROUNDED is 1.
 */
const iosSuspendReasons = nameFrom(
  -1,
  'UNKNOWN NONE APP_BACKGROUNDED NETWORK_ERROR NETWORK_NOT_REACHABLE APP_TERMINATED',
);

/**
 * The codes have gaps, so each run has its own start. The first run ends with MediaError at 34,
 * codes 35 to 39 have no name, and the next begins at 40. Runs must not overlap, or the later one
 * would replace names of the earlier.
 */
const iosErrors: Names = {
  ...nameFrom(
    0,
    `NoError NetworkError Timeout DeviceAuthenticationFailure InvalidRequest Cancelled Replaced NotAllowed
    DuplicateRequest InvalidState SendBufferFull MessageTooBig ChannelNotConnected DeviceAuthorizationFailure
    DeviceNotConnected ProtocolVersionMismatch MaxUsersConnected NetworkNotReachable ProtocolError AlreadyInitialized
    ApplicationNotFound ApplicationNotRunning InvalidApplicationSessionID SecureTransportError SocketAlreadyConnected
    SocketInvalidAddress SocketInvalidParameter InvalidResponse FailedSessionUpdate SessionIsNotActive MediaLoadFailed
    InvalidMediaPlayerState NoMediaSession NotCastSession MediaError`,
  ),
  ...nameFrom(
    40,
    `AuthenticationErrorReceived MalformedClientCertificate NotX509Certificate DeviceCertificateNotTrusted
    SSLCertificateNotTrusted MalformedAuthenticationResponse DeviceCapabilityNotSupported CRLInvalid CRLCheckFailed`,
  ),
  ...nameFrom(
    50,
    `BroadcastMessageEncryptionFailed BroadcastKeyExchangeInvalidResponse BroadcastKeyExchangeInvalidInput
    BroadcastKeyExchangeEmptyResponse BroadcastKeyExchangeRequestTimeout BroadcastKeyExchangeFailedToFindDevice
    BroadcastKeyExchangeFailedToConnect BroadcastMessageDropped BroadcastSocketError
    BroadcastFailedToGenerateEncryptionKey GuestModeListenFailed`,
  ),
  ...nameFrom(
    80,
    `RemoteDisplayError RemoteDisplayDeviceNotSupported RemoteDisplayFeatureNotSupported
    RemoteDisplayConfigurationRejectedByReceiver RemoteDisplayOpenGLError RemoteDisplayMetalError
    RemoteDisplayAudioConversionError`,
  ),
  ...nameFrom(91, 'AppDidEnterBackground Disconnected UnsupportedFeature'),
  ...nameFrom(
    99,
    `Unknown DeviceAuthenticationMessageParseFailure DeviceAuthenticationMessageChallengeReceivedFailure
    DeviceAuthenticationTimeoutFailure LaunchRequestCancelled ApplicationNotRunningWithNamespaceMismatched
    ApplicationNotRunningWhenResumed ApplicationNotRunningForJoin ApplicationNotRunningForJoinWhenReconnecting`,
  ),
};

/** Why a session has ended or not begun. Undefined for a code without a name. */
export const formatCastReasonCode = (code: number) => (os === 'android' ? androidReasons : iosErrors)[code];

/**
 * Android uses one list for both functions. On iOS the same number differs: 1 is APP_BACKGROUNDED
 * here, but NetworkError for a session that has ended.
 */
export const formatCastSuspendReasonCode = (code: number) =>
  (os === 'android' ? androidReasons : iosSuspendReasons)[code];
