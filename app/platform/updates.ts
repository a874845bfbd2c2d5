export type Updates = {
  /**
   * Call this when the shopper returns to the application. Downloads an update or, if one has been downloaded, restarts
   * the application to install it. While `canRestart` is false, the update waits for the next call or app launch.
   */
  downloadOrInstall(canRestart: boolean): Promise<void>;
};

export declare const updates: Updates;
