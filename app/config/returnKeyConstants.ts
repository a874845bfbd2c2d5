/** Values for `returnKeyType` of text inputs. The `KEYBOARD_TYPE` in `inputConstants.ts` is for `keyboardType`. */
export const KEYBOARD_TYPE = {
  CROSS_PLATFORM: { DONE: "done", GO: "go", NEXT: "next", SEARCH: "search", SEND: "send" },
  ANDROID: { NONE: "none", PREVIOUS: "previous" },
  IOS: {
    DEFAULT: "default",
    EMERGENCY_CALL: "emergency-call",
    GOOGLE: "google",
    JOIN: "join",
    ROUTE: "route",
    YAHOO: "yahoo",
  },
} as const;
