import { toScriptText } from './toScriptText';
import type { VideoControlsMode, VideoSeekRequest } from './VideoRenderer';

/** The page's half of the conversation. */
export const bridgeScript = `
  function post(type, payload) {
    ReactNativeWebView.postMessage(JSON.stringify({ type: type, payload: payload }));
  }
  function postWithTime(type, payload) {
    post(type, Object.assign({ currentTime: qrnVideo.currentTime }, payload));
  }
  function log(eventName, eventParams) {
    post('log', { eventName: eventName, eventParams: eventParams });
  }
  function getVolume() {
    return qrnVideo.muted ? 0 : qrnVideo.volume;
  }

  // By itself a browser waits until it expects to reach the end without a break.
  var isStarting = false;
  function onCanPlay() {
    if (isStarting) qrnVideo.play().catch(function () {});
  }

  // The app has paused it, perhaps before it began: nothing may start it but another order.
  var isHeld = false;
  function play() {
    isHeld = false;
    isStarting = qrnVideo.paused;
    // A refused start shows as a video that stays paused; a file that fails is reported by the element itself.
    qrnVideo.play().catch(function () {});
  }
  function pause() {
    isHeld = true;
    // Between two addresses it stands still already, and tells nothing by itself.
    if (isStarting && qrnVideo.paused) onPause();
    isStarting = false;
    qrnVideo.pause();
  }

  function onPlay() {
    isStarting = isHeld = false;
    postWithTime('play');
  }
  function onPause() {
    if (isHeld || !qrnVideo.error) return postWithTime('pause', { ended: qrnVideo.ended });
    // Nobody has paused it: it has broken off, and may go on from another address.
    isStarting = true;
    onWaiting();
  }
  function onWaiting() { post('waiting'); }
  function onPlaying() { post('playing'); }
  function onEnded() { postWithTime('ended'); }
  function onSeeking() { postWithTime('seeking'); }
  function onSeeked() { postWithTime('seeked'); }
  // A press on the time bar tells its place before it tells that it pauses and moves the film.
  function onTimeUpdate() { postWithTime('onTimeUpdate', { isJump: qrnVideo.paused || qrnVideo.seeking }); }
  var lastSlowUpdate = 0;
  function onSlowTimeUpdate() {
    if (Date.now() - lastSlowUpdate < 2000) return;
    lastSlowUpdate = Date.now();
    onTimeUpdate();
  }
  function onJump() {
    // What the browser tells of the place that it finds is no progress either.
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

  // Streams play with hls.js where the page has it, everything else by the browser itself.
  var hlsInstance;
  function load(file, time) {
    if (hlsInstance) hlsInstance.destroy();
    hlsInstance = undefined;
    if (typeof Hls !== 'undefined' && Hls.isSupported() && /\\.m3u8([?#]|$)/.test(file)) return loadHLS(file, time);
    qrnVideo.src = file;
    qrnVideo.currentTime = time;
  }
  function loadHLS(file, time) {
    log('HLS_SUPPORTED');
    var hls = hlsInstance = new Hls({
      highBufferWatchdogPeriod: 1, capLevelToPlayerSize: true, capLevelOnFPSDrop: true,
      startPosition: time
    });
    hls.on(Hls.Events.MEDIA_ATTACHED, function () { log('HLS_MEDIA_ATTACHED'); });
    hls.on(Hls.Events.MANIFEST_PARSED, function (event, data) {
      log('HLS_MANIFEST_PARSED', {
        levels: data.levels.map(function (level) { return { width: level.width, height: level.height }; })
      });
    });
    hls.on(Hls.Events.LEVEL_SWITCHED, function (event, data) { log('HLS_LEVEL_SWITCHED', { level: data.level }); });
    hls.on(Hls.Events.ERROR, function (event, data) {
      var status = data.response && data.response.code;
      log('HLS_ERROR', { type: data.type, details: data.details, fatal: data.fatal, status: status });
      if (!data.fatal) return;
      // Refused: the address has expired, and the app knows a newer one.
      if (status >= 400 && status < 500) post('error', { error: { code: 2, message: data.details } });
      else if (data.type === Hls.ErrorTypes.NETWORK_ERROR) hls.startLoad();
      else if (data.type === Hls.ErrorTypes.MEDIA_ERROR) hls.recoverMediaError();
      else {
        hls.destroy();
        hlsInstance = undefined;
        qrnVideo.src = file;
      }
    });
    hls.loadSource(file);
    hls.attachMedia(qrnVideo);
    // Until the first picture it would tell 0, and the next address begin there.
    qrnVideo.currentTime = time;
  }
  function onFullscreenChange() {
    var isInFullscreen = !!document.fullscreenElement;
    if (hlsInstance) hlsInstance.capLevelToPlayerSize = !isInFullscreen;
    log('FULLSCREEN_CHANGE', { isInFullscreen: isInFullscreen });
  }

  // The video goes on from another address. Its last picture stays until the new one comes.
  function setFile(file) {
    var time = qrnVideo.currentTime;
    // The speed would go back to it.
    qrnVideo.defaultPlaybackRate = qrnVideo.playbackRate;
    lastPicture.width = qrnVideo.videoWidth;
    lastPicture.height = qrnVideo.videoHeight;
    lastPicture.getContext('2d').drawImage(qrnVideo, 0, 0);
    isStarting = qrnVideo.autoplay = isStarting || !qrnVideo.paused;
    load(file, time);
  }
`;

/** The app's half: scripts for the page. */
export const videoCommands = {
  play: () => 'play()',
  pause: () => 'pause()',
  /** Nothing starts, and nothing is told. */
  hold: () => 'isStarting = false; pause()',
  seek: ({ type, value }: VideoSeekRequest) =>
    Number.isFinite(value) ? `qrnVideo.currentTime ${type === 'offset' ? '+=' : '='} ${Number(value)}` : '',
  setVolume: (volume: number) => `qrnVideo.volume = ${Number(volume)}; qrnVideo.muted = ${volume === 0}`,
  setControls: (mode: VideoControlsMode) => `setControls('${mode}')`,
  setFile: (file: string, hlsScript = '') =>
    `if (typeof Hls === 'undefined') { ${hlsScript} }; setFile(${toScriptText(file)})`,
};

type VideoPageOptions = {
  file: string;
  startAt: number;
  autoplay: boolean;
  muted: boolean;
  /** Shows the whole picture, with bars beside it, instead of filling the frame. */
  isContained: boolean;
  /** hls.js, where streams are to play with it. */
  hlsScript?: string;
};

/** A page that holds one video and nothing else. It covers its frame, which shows through until there is a picture. */
export const createVideoPage = ({ file, startAt, autoplay, muted, isContained, hlsScript }: VideoPageOptions) => `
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
      ${hlsScript ? `<script>${hlsScript}</script>` : ''}
    </head>
    <body>
      <canvas id="lastPicture" width="0" height="0"></canvas>
      <video id="video" preload="metadata" playsinline controlslist="nodownload"
        ${autoplay ? 'autoplay' : ''} ${muted ? 'muted' : ''}
        oncanplay="onCanPlay()" onplay="onPlay()" onpause="onPause()" onended="onEnded()" onerror="onError()"
        onwaiting="onWaiting()" onplaying="onPlaying()"
        onloadedmetadata="onLoadedMetadata()" ondurationchange="onDurationChange()"
        ontimeupdate="onSlowTimeUpdate()" onseeking="onJump()" onfullscreenchange="onFullscreenChange()"></video>
      <script>
        var qrnVideo = document.getElementById('video');
        isStarting = qrnVideo.autoplay;
        var lastPicture = document.getElementById('lastPicture');
        load(${toScriptText(file)}, ${Number(startAt)});
        post('pageLoaded');
      </script>
    </body>
  </html>`;
