/** The factor by which the browser enlarges texts. Phones don't enlarge them, because `allowFontScaling` is off. */
export const fontScale: number = 1;
