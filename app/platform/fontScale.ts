/** How many times larger than told letters are drawn. On phones they keep the size that the shop was laid out for. */
export const fontScale: number = 1;
