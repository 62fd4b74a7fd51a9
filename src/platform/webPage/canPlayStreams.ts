/** Whether pages play streams (HLS) by themselves. Phones do. */
export const canPlayStreams = true;
