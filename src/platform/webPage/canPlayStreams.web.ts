export const canPlayStreams = document.createElement('video').canPlayType('application/vnd.apple.mpegurl') !== '';
