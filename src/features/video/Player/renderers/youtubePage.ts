import { videoSite } from '~/platform/videoSite';
import { toScriptText } from './toScriptText';
import type { VideoSeekRequest } from './VideoRenderer';

/** After that, a player that hasn't come isn't waited for any more. */
const PATIENCE_MS = 15_000;

/** Before the site's player is ready, nothing happens. */
const ask = (script: string) => `if (isReady) { ${script} }`;

export const youtubeCommands = {
  play: () => 'setIsWanted(true)',
  pause: () => 'setIsWanted(false)',
  seek: ({ type, value }: VideoSeekRequest) =>
    Number.isFinite(value) ? ask(`goTo(${type === 'position' ? '' : 'getTime() + '}${Number(value)})`) : '',
  /** For a page that has just loaded. */
  startAt: (seconds: number) => `startAt = ${Number(seconds)}`,
  /** The site counts to 100. */
  setVolume: (volume: number) =>
    ask(`player.setVolume(${Number(volume) * 100});
      if (player.isMuted() !== ${volume === 0}) player.${volume === 0 ? 'mute' : 'unMute'}()`),
};

type YoutubePageOptions = {
  id: string;
  startAt: number;
  autoplay: boolean;
  muted: boolean;
  hasControls: boolean;
};

/** A page that embeds the video site's player, and translates what that tells. */
export const createYoutubePage = ({ id, startAt, autoplay, muted, hasControls }: YoutubePageOptions) => `
  <html lang="en">
    <head>
      <meta charset="utf-8">
      <title>Video</title>
      <meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
      <style>
        html, body, iframe { display: block; width: 100%; height: 100%; margin: 0; padding: 0; outline: none; }
        body { overflow: hidden; background: transparent; }
      </style>
    </head>
    <body>
      <div id="player"></div>
      <script>
        var player;
        var isReady = false;
        var patience = setTimeout(function () {
          post('error', { error: { code: 0, message: 'No answer of the video site' } });
        }, ${PATIENCE_MS});
        var isWanted = ${autoplay};
        // Moved before it plays, the site's player would start by itself.
        var startAt = ${Number(startAt)};
        var isSeeking = false;
        function post(type, payload) {
          ReactNativeWebView.postMessage(JSON.stringify({ type: type, payload: payload }));
        }
        function getTime() { return startAt || player.getCurrentTime(); }
        function goTo(seconds) {
          startAt = 0;
          // Also to where nothing is loaded yet.
          player.seekTo(seconds, true);
        }
        function postMetadata(type) {
          post(type, {
            duration: player.getDuration(),
            volume: player.isMuted() ? 0 : player.getVolume() / 100,
            currentTime: getTime()
          });
        }
        function setIsWanted(isOrdered) {
          isWanted = isOrdered;
          if (isReady) isWanted ? play() : player.pauseVideo();
        }
        function play() {
          if (startAt) goTo(startAt);
          player.playVideo();
        }
        function onReady() {
          isReady = true;
          clearTimeout(patience);
          if (${muted}) player.mute();
          postMetadata('onLoadedMetadata');
          if (isWanted) play();
          setInterval(function () {
            if (player.getPlayerState() !== YT.PlayerState.UNSTARTED) postMetadata('onUpdateMetadata');
          }, 250);
        }
        function onStateChange(event) {
          var names = {};
          names[YT.PlayerState.PLAYING] = 'play';
          names[YT.PlayerState.PAUSED] = 'pause';
          names[YT.PlayerState.ENDED] = 'ended';
          names[YT.PlayerState.BUFFERING] = 'seeking';
          var type = names[event.data];
          if (!type) return;
          var at = { currentTime: getTime() };
          if (type === 'play' && startAt) goTo(startAt);
          // The site doesn't tell when it has found a place: it just plays again.
          if (type === 'play' && isSeeking) post('seeked', at);
          isSeeking = type === 'seeking';
          if (isSeeking) post('waiting');
          post(type, at);
        }
        function onError(event) {
          clearTimeout(patience);
          post('error', { error: { code: event.data, message: 'The video site refuses to play it' }, isShown: true });
        }
        function onYouTubeIframeAPIReady() {
          player = new YT.Player('player', {
            width: '100%',
            height: '100%',
            videoId: ${toScriptText(id)},
            playerVars: {
              controls: ${hasControls ? 1 : 0}, modestbranding: 1, playsinline: 1, rel: 0, iv_load_policy: 3,
              widget_referrer: ${toScriptText(videoSite.referrer)}
            },
            events: { onReady: onReady, onStateChange: onStateChange, onError: onError }
          });
        }
        post('pageLoaded');
      </script>
      <script src="${videoSite.script}" onerror="post('error', { error: { code: 0, message: 'No video site' } })"></script>
    </body>
  </html>`;
