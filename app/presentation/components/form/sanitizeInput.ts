import { Utilities } from "../../../gateway/Utilities";

/**
 * Removes characters that the back end can't process. Passwords stay unchanged, otherwise the saved password would
 * differ from the typed one.
 */
export const sanitizeInput = (text: string, isPassword = false): string =>
  isPassword ? text : Utilities.replaceSpecialChar(text);
