/** The navigator itself listens to the links of phones. */
export const BrowserLinks = () => null;
