export type Updates = {
  /**
   * Call this when the shopper returns to the application. Downloads an update or, if one has been downloaded, restarts
   * the application to install it. While `canRestart` is false, the update waits for the next call or app launch.
   */
  downloadOrInstall(canRestart: boolean): Promise<void>;
  /**
   * Whether a newer version of the page was published. The server may have deleted the files of this version. Browsers
   * only.
   */
  isPageOutdated(): Promise<boolean>;
  /** Reloads the page. After that, `takeReloadNote` returns `note` once. Browsers only. */
  reloadPage(note: string): void;
  takeReloadNote(): string | undefined;
};

export declare const updates: Updates;
