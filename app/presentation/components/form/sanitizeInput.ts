import { Utilities } from "../../../gateway/Utilities";

/**
 * Removes characters that the back end can't process. Passwords stay unchanged, because members enter the same
 * characters again when they sign in.
 */
export const sanitizeInput = (text: string, isPassword = false): string =>
  isPassword ? text : Utilities.replaceSpecialChar(text);
