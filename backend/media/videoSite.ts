/**
 * Stands in for the video site, whose player runs in an embedded page: `/media/site/iframe_api` is its script, and
 * `/media/site/embed/<clip>` the page. They know as much of the site's interface as the app uses.
 */
export function findSitePage({ pathname, searchParams }: URL, signedPathOf: (path: string) => string) {
  if (pathname === '/media/site/iframe_api') {
    // The script's text is a function expression, and the brackets around it let it run as soon as
    // it loads. Only then does `document.currentScript` still point to its tag, from which it
    // derives the address of the embedded pages.
    return { type: 'text/javascript; charset=utf-8', load: async () => Buffer.from(`(${defineApi})()`) };
  }
  // Lower-case letters and hyphens only, because the name goes unescaped into a path and from
  // there into the page's HTML. "/media/site/embed/squat" gives "squat";
  // "/media/site/embed/Squat2" gives nothing, so the answer is undefined.
  const [, clip] = /^\/media\/site\/embed\/([a-z-]+)$/.exec(pathname) ?? [];
  if (!clip) return;
  // The path is signed anew for each page. Controls appear unless the address says `controls=0`:
  // without the parameter, `get` returns null, which differs from '0'.
  const page = writePage(signedPathOf(`/media/video/${clip}-360.mp4`), searchParams.get('controls') !== '0');
  // Unlike the script, the text depends on the query and carries a signed path.
  return { type: 'text/html; charset=utf-8', isForOneAddress: true, load: async () => Buffer.from(page) };
}

/**
 * The page and `Player` talk through messages. Each one to the parent carries all values, because
 * `Player` replaces what it knows with it; those without an event name only refresh the time or
 * volume. The numbers in `states` must match `PlayerState` in the script. At the end of a video,
 * browsers fire `pause` before `ended`; that pause is skipped, so the state goes from 1 straight
 * to 0. Volume runs from 0 to 1 in the element but to 100 in messages: an order of 50 sets 0.5 and
 * is told back as 50.
 */
const writePage = (file: string, hasControls: boolean) => `<!doctype html>
<style>
  html, body, video { width: 100%; height: 100%; margin: 0; background: black; object-fit: cover; }
  a { position: absolute; top: 20%; left: 12px; color: white; font: bold 14px sans-serif; text-shadow: 0 0 4px black; }
</style>
<video src="${file}" playsinline ${hasControls ? 'controls' : ''}></video>
<a href="/media/sample.mp4" target="_blank">Watch on the video site</a>
<script>
  const video = document.querySelector('video');
  const states = { ended: 0, playing: 1, pause: 2, waiting: 3 };
  let state = -1;
  const tell = event => parent.postMessage({
    event, state, time: video.currentTime, duration: video.duration || 0, volume: video.volume * 100, muted: video.muted,
  }, '*');
  for (const name in states) {
    video.addEventListener(name, () => { if (name !== 'pause' || !video.ended) { state = states[name]; tell('state'); } });
  }
  for (const name of ['timeupdate', 'volumechange']) video.addEventListener(name, () => tell());
  video.addEventListener('loadedmetadata', () => tell('ready'));
  video.addEventListener('error', () => {
    document.querySelector('a').prepend('This video is unavailable here. ');
    tell('error');
  });
  addEventListener('message', ({ data: { order, value } }) => {
    if (order === 'play') video.play();
    if (order === 'pause') video.pause();
    if (order === 'seek') video.currentTime = value;
    if (order === 'volume') video.volume = value / 100;
    if (order === 'muted') video.muted = value;
  });
</script>`;

/** Runs in the page that embeds the player. */
const defineApi = `function () {
  const embedAddress = document.currentScript.src.replace('iframe_api', 'embed/');
  class Player {
    constructor(id, { width, height, videoId, playerVars, events }) {
      this.known = { state: -1, time: 0, duration: 0, volume: 100, muted: false };
      this.frame = document.createElement('iframe');
      Object.assign(this.frame, { width, height, allow: 'autoplay *; fullscreen *' });
      this.frame.style.border = 0;
      this.frame.src = embedAddress + videoId + '?' + new URLSearchParams(playerVars);
      document.getElementById(id).replaceWith(this.frame);
      addEventListener('message', ({ source, data }) => {
        if (source !== this.frame.contentWindow) return;
        this.known = data;
        if (data.event === 'ready') events.onReady({ target: this });
        if (data.event === 'state') events.onStateChange({ target: this, data: data.state });
        if (data.event === 'error') events.onError({ target: this, data: 100 });
      });
    }
    send(order, value) { this.frame.contentWindow.postMessage({ order, value }, '*'); }
    playVideo() { this.send('play'); }
    pauseVideo() { this.send('pause'); }
    seekTo(seconds) { this.send('seek', seconds); }
    setVolume(volume) { this.send('volume', volume); }
    mute() { this.known.muted = true; this.send('muted', true); }
    unMute() { this.known.muted = false; this.send('muted', false); }
    isMuted() { return this.known.muted; }
    getVolume() { return this.known.volume; }
    getCurrentTime() { return this.known.time; }
    getDuration() { return this.known.duration; }
    getPlayerState() { return this.known.state; }
  }
  window.YT = { Player, PlayerState: { UNSTARTED: -1, ENDED: 0, PLAYING: 1, PAUSED: 2, BUFFERING: 3, CUED: 5 } };
  window.onYouTubeIframeAPIReady();
}`;
