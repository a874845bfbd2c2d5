import type { ComponentType } from "react";

export type Updates = {
  /** Downloads updates when the shopper returns to the application, and installs them at the next return. */
  wrap<Props extends object>(Root: ComponentType<Props>): ComponentType<Props>;
};

export declare const updates: Updates;
