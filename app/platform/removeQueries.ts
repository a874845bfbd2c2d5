/** Removes the queries of all URLs in a text, because they can contain e-mail addresses and wallet codes. */
export const removeQueries = (text: string): string => text.replace(/\?[^\s"]+/g, "");
