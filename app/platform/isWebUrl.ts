export const isWebUrl = (url: string): boolean => /^https?:/i.test(url);
