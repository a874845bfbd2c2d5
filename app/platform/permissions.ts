export type Permissions = {
  /**
   * "authorized" and "unavailable" count as consent: devices that don't have this permission return "unavailable". Any
   * other value means that the shopper hasn't agreed.
   */
  requestTracking(): Promise<string>;
  /** Asks only on Android. The application works the same if the shopper declines. */
  requestNotifications(): Promise<void>;
  requestLocation(use: "always" | "whenInUse"): Promise<"granted" | "denied">;
};

export declare const permissions: Permissions;
