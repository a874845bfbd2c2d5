import { Utilities } from "../../../gateway/Utilities";

/** Removes characters that the back end can't process. */
export const removeQuotesAndAngleBrackets = (text: string): string => Utilities.replaceSpecialChar(text);
