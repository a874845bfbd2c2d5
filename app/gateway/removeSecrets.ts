import { type BackendRoute, backendRoutes } from "./backendRoutes";

const paths = Object.values(backendRoutes)
  .flatMap((routes) => Object.values<BackendRoute>(routes))
  .flatMap(([_verb, _token, path]) => path);

/** The parts of all paths, such as "guest-carts", "totals" and the placeholder "{guestCartId}". */
const knownSegments = new Set(paths.flatMap((path) => path.split(/[/?]/)));

/**
 * Removes everything from the URLs in a text that other services must not see. Queries can contain e-mail addresses and
 * wallet codes. The variable segments of the back end's paths can be voucher codes, or ids that give access to a guest's
 * cart, so "/rest/V2/guest-carts/x7Kq/totals" becomes "/rest/V2/guest-carts/:id/totals".
 */
export const removeSecrets = (text = ""): string =>
  text
    .replace(/\?[^\s"]+/g, "")
    .replace(/\brest\/[^\s"]+/g, (path) => path.replace(/[^/]+/g, (name) => (knownSegments.has(name) ? name : ":id")));
