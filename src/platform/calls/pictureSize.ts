/** Plenty for a tile. It is sent once to each of the others. */
export const pictureSize = { width: 640, height: 480, frameRate: 24 };
