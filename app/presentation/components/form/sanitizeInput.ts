import { Utilities } from "../../../gateway/Utilities";

/**
 * Typed text without the signs that the back end stumbles over. A password stays as it is: its owner types it with
 * every sign at the next sign-in.
 */
export const sanitizeInput = (text: string, isPassword = false): string =>
  isPassword ? text : Utilities.replaceSpecialChar(text);
