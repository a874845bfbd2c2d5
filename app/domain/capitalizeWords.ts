export const capitalizeWords = (text = ""): string => text.replace(/(^|\s)\S/g, (start) => start.toUpperCase());
