import { getUnusedPackages } from "./scripts/outsideServices.ts";

/** Example: `{ "react-native-appsflyer": { platforms: { ios: null } } }` leaves this package out of the iOS project. */
const dependencies: Record<string, { platforms: Record<string, null> }> = {};
for (const platform of ["android", "ios"] as const)
  for (const name of getUnusedPackages(platform))
    dependencies[name] = { platforms: { ...dependencies[name]?.platforms, [platform]: null } };

export default { dependencies };
