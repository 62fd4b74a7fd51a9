import type { VideoControlsMode, VideoSeekRequest } from './VideoRenderer';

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

  // By itself a browser waits until it expects to reach the end without a break.
  var isStarting = false;
  function onCanPlay() {
    if (isStarting) qrnVideo.play().catch(function () {});
  }

  function onPlay() {
    isStarting = false;
    postWithTime('play');
  }
  function onPause() {
    // Nobody has paused it: it has broken off, and may go on from another address.
    if (qrnVideo.error) isStarting = true;
    else postWithTime('pause', { ended: qrnVideo.ended });
  }
  function onEnded() { postWithTime('ended'); }
  function onSeeking() { post('seeking'); }
  function onSeeked() { postWithTime('seeked'); }
  function onTimeUpdate() { postWithTime('onTimeUpdate'); }
  var lastSlowUpdate = 0;
  function onSlowTimeUpdate() {
    if (Date.now() - lastSlowUpdate < 2000) return;
    lastSlowUpdate = Date.now();
    onTimeUpdate();
  }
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

  // The video goes on from another address. Its last picture stays until the new one comes.
  function setFile(file) {
    var time = qrnVideo.currentTime;
    lastPicture.width = qrnVideo.videoWidth;
    lastPicture.height = qrnVideo.videoHeight;
    lastPicture.getContext('2d').drawImage(qrnVideo, 0, 0);
    isStarting = qrnVideo.autoplay = isStarting || !qrnVideo.paused;
    qrnVideo.src = file;
    qrnVideo.currentTime = time;
  }
`;

/** A text as it stands in a script, where it can end neither its quotes nor the script. */
const toScriptText = (text: string) => JSON.stringify(text).replaceAll('<', '\\u003c');

/** The app's half: scripts for the page. */
export const videoCommands = {
  // A refused start shows as a video that stays paused; a file that fails is reported by the element itself.
  play: () => 'qrnVideo.play().catch(function () {})',
  pause: () => 'qrnVideo.pause()',
  seek: ({ type, value }: VideoSeekRequest) =>
    `qrnVideo.currentTime ${type === 'offset' ? '+=' : '='} ${Number(value)}`,
  setVolume: (volume: number) => `qrnVideo.volume = ${Number(volume)}; qrnVideo.muted = ${volume === 0}`,
  setControls: (mode: VideoControlsMode) => `setControls('${mode}')`,
  setFile: (file: string) => `setFile(${toScriptText(file)})`,
};

type VideoPageOptions = {
  file: string;
  startAt: number;
  autoplay: boolean;
  muted: boolean;
  /** Shows the whole picture, with bars beside it, instead of filling the frame. */
  isContained: boolean;
};

/** A page that holds one video and nothing else. It covers its frame, which shows through until there is a picture. */
export const createVideoPage = ({ file, startAt, autoplay, muted, isContained }: VideoPageOptions) => `
  <html lang="en">
    <head>
      <meta charset="utf-8">
      <meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
      <style>
        html, body, canvas, video { display: block; width: 100%; height: 100%; margin: 0; outline: none; }
        body { overflow: hidden; }
        canvas, video { position: absolute; object-fit: ${isContained ? 'contain' : 'cover'}; }
      </style>
      <script>${bridgeScript}</script>
    </head>
    <body>
      <canvas id="lastPicture" width="0" height="0"></canvas>
      <video id="video" preload="metadata" playsinline controlslist="nodownload"
        ${autoplay ? 'autoplay' : ''} ${muted ? 'muted' : ''}
        oncanplay="onCanPlay()" onplay="onPlay()" onpause="onPause()" onended="onEnded()" onerror="onError()"
        onloadedmetadata="onLoadedMetadata()" ondurationchange="onDurationChange()"
        ontimeupdate="onSlowTimeUpdate()"></video>
      <script>
        var qrnVideo = document.getElementById('video');
        isStarting = qrnVideo.autoplay;
        var lastPicture = document.getElementById('lastPicture');
        qrnVideo.src = ${toScriptText(file)};
        qrnVideo.currentTime = ${Number(startAt)};
      </script>
    </body>
  </html>`;
