/** Browsers don't wait for the fonts, which `public/index.html` loads. */
export const usePoppinsLoaded = () => true;
