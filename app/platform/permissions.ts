export type Permissions = {
  /** Tracking is allowed if the result is "authorized", or "unavailable" because no permission is required. */
  requestTracking(): Promise<string>;
  /** Shows a dialog only on Android. The application works the same if the shopper declines. */
  requestNotifications(): Promise<void>;
  requestLocation(use: "always" | "whenInUse"): Promise<"granted" | "denied">;
};

export declare const permissions: Permissions;
