import type { Permissions } from "./permissions";

export const permissions: Permissions = {
  requestTracking: async () => "unavailable",
  requestNotifications: async () => {},
  // The browser itself asks the shopper when the position is read.
  requestLocation: async () => ("geolocation" in navigator ? "granted" : "denied"),
};
