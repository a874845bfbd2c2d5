/** Values for the property `returnKeyType` of text inputs. */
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
