/**
 * Draws a small landscape as an SVG data URI, usable wherever an image address is expected. The
 * markup is percent-encoded because a bare "#" of its colours would start a URL fragment and cut
 * the image short.
 */
export const picture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 500"><rect width="400" height="500" fill="#cfe3dc"/>' +
    '<circle cx="290" cy="130" r="60" fill="#f4c95d"/><path d="M0 330l130-150 110 120 60-60 100 110v150H0z" fill="#5b8e7d"/></svg>',
)}`;
