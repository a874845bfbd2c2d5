/** Always true, because `public/index.html` loads the fonts in the browser. */
export const useIsPoppinsFontReady = () => true;
