const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');

/** Minutes and seconds: "01:15", and "100:00" after more than an hour. */
export const formatVideoTime = (seconds: number) => `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`;
