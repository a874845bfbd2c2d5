import type { Permissions } from "./permissions";

export const permissions: Permissions = {
  requestTracking: async () => "unavailable",
  requestNotifications: async () => {},
  // No dialog is needed here, because the browser asks the shopper when the application reads the position.
  requestLocation: async () => ("geolocation" in navigator ? "granted" : "denied"),
};
