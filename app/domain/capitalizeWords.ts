/** The back end sends some labels in lower case. */
export const capitalizeWords = (text = ""): string => text.replace(/(^|\s)\S/g, (start) => start.toUpperCase());
