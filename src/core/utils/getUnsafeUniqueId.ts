/** Tells events of this device apart. Anyone can guess it. */
export const getUnsafeUniqueId = () => String(Date.now() + Math.random());
