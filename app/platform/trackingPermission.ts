/** Builds without analytics and attribution don't track shoppers, so they need no permission. */
export const requestTrackingPermission = async (): Promise<string> => "unavailable";
