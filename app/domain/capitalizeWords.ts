/** Each word begins with a capital: the back end sends some labels in small letters. */
export const capitalizeWords = (text = ""): string => text.replace(/(^|\s)\S/g, (start) => start.toUpperCase());
