import type { ComponentType } from "react";

export type Updates = {
  /**
   * Lets the application renew its scripts over the air: it looks for a new package at each return to the foreground
   * and starts it at the next one.
   */
  wrap<Props extends object>(Root: ComponentType<Props>): ComponentType<Props>;
};

export declare const updates: Updates;
