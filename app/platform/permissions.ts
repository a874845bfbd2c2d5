export type Permissions = {
  /** "authorized", "unavailable" (the device has no such question, which counts as consent) or any other refusal. */
  requestTracking(): Promise<string>;
  /** Asks on Android only; what the shopper answers changes nothing in the application. */
  requestNotifications(): Promise<void>;
  requestLocation(use: "always" | "whenInUse"): Promise<"granted" | "denied">;
};

export declare const permissions: Permissions;
