/** What the page tells the app. Times are in seconds, and a duration that isn't known yet is null. */
export type VideoPageMessage = {
  type:
    | 'play'
    | 'pause'
    | 'ended'
    | 'seeking'
    | 'seeked'
    | 'volumeChange'
    | 'onLoadedMetadata'
    | 'onDurationChange'
    | 'onTimeUpdate'
    | 'error';
  payload?: {
    currentTime?: number;
    duration?: number | null;
    /** From 0 to 1, and 0 while the sound is off. */
    volume?: number;
    /** A pause that is the video's end. */
    ended?: boolean;
    error?: { code: number; message: string };
  };
};

/** "default": the page draws the controls. "qrn": the app does, and so is told of every move. */
export type VideoControlsMode = 'default' | 'qrn' | 'none';

export type VideoSeekRequest = { type: 'position' | 'offset'; value: number };

/** The page's half of the conversation. */
export const bridgeScript = `
  function post(type, payload) {
    ReactNativeWebView.postMessage(JSON.stringify({ type: type, payload: payload }));
  }
  function postWithTime(type, payload) {
    post(type, Object.assign({ currentTime: qrnVideo.currentTime }, payload));
  }
  function getVolume() {
    return qrnVideo.muted ? 0 : qrnVideo.volume;
  }

  function onPlay() { postWithTime('play'); }
  function onPause() { postWithTime('pause', { ended: qrnVideo.ended }); }
  function onEnded() { postWithTime('ended'); }
  function onSeeking() { post('seeking'); }
  function onSeeked() { postWithTime('seeked'); }
  function onTimeUpdate() { postWithTime('onTimeUpdate'); }
  function onVolumeChange() { post('volumeChange', { volume: getVolume() }); }
  function onDurationChange() { post('onDurationChange', { duration: qrnVideo.duration }); }
  function onLoadedMetadata() {
    postWithTime('onLoadedMetadata', { duration: qrnVideo.duration, volume: getVolume() });
  }
  function onError() {
    var error = qrnVideo.error;
    post('error', { error: error ? { code: error.code, message: error.message } : undefined });
  }

  var customControlsListeners = {
    volumechange: onVolumeChange, timeupdate: onTimeUpdate, seeking: onSeeking, seeked: onSeeked
  };
  function setControls(mode) {
    qrnVideo.controls = mode === 'default';
    for (var name in customControlsListeners) {
      qrnVideo[mode === 'qrn' ? 'addEventListener' : 'removeEventListener'](name, customControlsListeners[name]);
    }
  }
`;

/** The app's half: scripts for the page. */
export const videoCommands = {
  // A refused start shows as a video that stays paused; a file that fails is reported by the element itself.
  play: () => 'qrnVideo.play().catch(function () {})',
  pause: () => 'qrnVideo.pause()',
  seek: ({ type, value }: VideoSeekRequest) => `qrnVideo.currentTime ${type === 'offset' ? '+=' : '='} ${value}`,
  setVolume: (volume: number) => `qrnVideo.volume = ${volume}; qrnVideo.muted = ${volume === 0}`,
  setControls: (mode: VideoControlsMode) => `setControls('${mode}')`,
};

/** A text as it stands in a script, where it can end neither its quotes nor the script. */
const toScriptText = (text: string) => JSON.stringify(text).replaceAll('<', '\\u003c');

type VideoPageOptions = { file: string; autoplay: boolean; muted: boolean };

/** A page that holds one video and nothing else. It covers its frame, which shows through until there is a picture. */
export const createVideoPage = ({ file, autoplay, muted }: VideoPageOptions) => `
  <html lang="en">
    <head>
      <meta charset="utf-8">
      <meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
      <style>
        html, body, video { display: block; width: 100%; height: 100%; margin: 0; outline: none; }
        body { overflow: hidden; }
        video { object-fit: cover; }
      </style>
      <script>${bridgeScript}</script>
    </head>
    <body>
      <video id="video" preload="metadata" playsinline controlslist="nodownload"
        ${autoplay ? 'autoplay' : ''} ${muted ? 'muted' : ''}
        onplay="onPlay()" onpause="onPause()" onended="onEnded()" onerror="onError()"
        onloadedmetadata="onLoadedMetadata()" ondurationchange="onDurationChange()"></video>
      <script>
        var qrnVideo = document.getElementById('video');
        qrnVideo.src = ${toScriptText(file)};
      </script>
    </body>
  </html>`;
