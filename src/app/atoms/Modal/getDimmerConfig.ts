/** What lies between the page and its dialogs. */
export const getDimmerConfig = () => ({ color: 'black', opacity: 0.8 });
