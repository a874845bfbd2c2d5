/** The page declares its fonts itself, small ones that need not wait for the script: `public/index.html`. */
export const usePoppinsLoaded = () => true;
