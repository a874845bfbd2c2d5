/** Links come from campaigns, back-end texts and foreign pages: anything that could run or read code stays shut. */
export const isOutsideAddress = (address: string): boolean => /^\s*(https?|mailto|tel):/i.test(address);
