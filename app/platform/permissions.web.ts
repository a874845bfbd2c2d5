import type { Permissions } from "./permissions";

export const permissions: Permissions = {
  tracking: async () => "unavailable",
  notifications: async () => {},
  // The browser asks by itself when the position is read.
  location: async () => ("geolocation" in navigator ? "granted" : "denied"),
};
