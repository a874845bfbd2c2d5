export type Permissions = {
  /**
   * Returns "authorized" if the shopper agrees to tracking, and "unavailable" on devices that need no permission for
   * it. With any other value, the application must not track the shopper.
   */
  requestTracking(): Promise<string>;
  /** Shows a dialog only on Android. The application works the same if the shopper declines. */
  requestNotifications(): Promise<void>;
  requestLocation(use: "always" | "whenInUse"): Promise<"granted" | "denied">;
};

export declare const permissions: Permissions;
