/** `public/index.html` loads the fonts, without waiting for this code. */
export const usePoppinsLoaded = () => true;
