/** True once texts can be drawn in the app's font. Phone builds carry its files, so it is there from the start. */
export const useAppFonts = () => true;
