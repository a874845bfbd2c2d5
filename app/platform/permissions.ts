export type Permissions = {
  /**
   * Tracking is allowed only if the result is "authorized", or "unavailable" on devices that need no permission for it.
   */
  requestTracking(): Promise<string>;
  /** Shows a dialog only on Android. The application works the same if the shopper declines. */
  requestNotifications(): Promise<void>;
  requestLocation(use: "always" | "whenInUse"): Promise<"granted" | "denied">;
};

export declare const permissions: Permissions;
