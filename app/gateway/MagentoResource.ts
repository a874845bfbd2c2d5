import { type BackendRoute, backendRoutes } from "./backendRoutes";
import { AuthorizationType, type ResourceDescriptor } from "./ResourceDescriptor";

/**
 * For example, `MagentoResource.Cart.DeleteItemFromCartMine(9)` returns the path and the token type of the request. The
 * arguments fill the placeholders of the path.
 */
export const MagentoResource = Object.fromEntries(
  Object.entries(backendRoutes).map(([group, routes]) => [group, createResourceDescriptorBuilders(routes)]),
) as Resources;

function createResourceDescriptorBuilders(routes: Record<string, BackendRoute>) {
  return Object.fromEntries(
    Object.entries(routes).map(([name, route]) => [name, createResourceDescriptorBuilder(route)]),
  );
}

/**
 * Instead of one path, a route can have two: for members and for guests. For example:
 *
 *     const build = createResourceDescriptorBuilder(["GET", "CustomerIfMember", "orders/{scope}?{query}"]);
 *     build("mine", "page=2"); // { Type: "customer", Path: "orders/mine?page=2" }
 */
function createResourceDescriptorBuilder([_verb, token, path, argumentNames = findPlaceholders(path)]: BackendRoute) {
  const [memberPath, guestPath] = typeof path === "string" ? [path, path] : path;
  return (...values: unknown[]): ResourceDescriptor => {
    const valuesByName = Object.fromEntries(argumentNames.map((name, index) => [name, values[index]]));
    // Routes for members and guests have the argument `scope` or the argument `isMember`.
    const isMember = valuesByName.scope === "mine" || valuesByName.isMember === true;
    const shopperToken = isMember ? "Customer" : "None";
    return {
      Type: AuthorizationType[token === "CustomerIfMember" ? shopperToken : token],
      Path: fillPlaceholders(isMember ? memberPath : guestPath, valuesByName),
    };
  };
}

function findPlaceholders(path: BackendRoute[2]): string[] {
  return Array.from(String(path).matchAll(/{(\w+)}/g), ([, name = ""]) => name);
}

/** A placeholder is a segment of the path, a value or a complete query: `orders/{id}?email={email}`, `?{query}`. */
function fillPlaceholders(path: string, values: Record<string, unknown>): string {
  return path.replace(/([/=?]){(\w+)}/g, (_placeholder, separator, name) => {
    const value = values[name] === undefined ? "" : String(values[name]);
    if (separator === "?") return `?${value}`;
    // Servers resolve ".." to the parent path, even if it is encoded once. Encode it twice, so that the back end treats
    // it as an unknown id.
    if (separator === "/" && /^\.\.?$/.test(value)) return `/${value.replaceAll(".", "%252E")}`;
    // The back end expects plain commas between voucher codes.
    return separator + encodeURIComponent(value).replaceAll("%2C", ",");
  });
}

type PlaceholderNames<Path> = Path extends `${string}{${infer Name}}${infer Rest}`
  ? [Name, ...PlaceholderNames<Rest>]
  : [];

type ArgumentNames<Route extends BackendRoute> = Route extends readonly [unknown, unknown, unknown, infer Names]
  ? Names
  : PlaceholderNames<Route[2]>;

/** Arguments that aren't listed here are texts or numbers. */
type SpecialArguments = {
  scope: "mine" | "guest";
  isMember: boolean;
  email: string | undefined;
  authCode: string | null;
};

type Arguments<Names> = {
  [Index in keyof Names]: Names[Index] extends keyof SpecialArguments
    ? SpecialArguments[Names[Index]]
    : string | number;
};

type Builder<Route extends BackendRoute> =
  Arguments<ArgumentNames<Route>> extends infer Values extends readonly unknown[]
    ? (...values: Values) => ResourceDescriptor
    : never;

type Routes = typeof backendRoutes;

type Resources = {
  readonly [Group in keyof Routes]: {
    readonly [Name in keyof Routes[Group]]: Routes[Group][Name] extends BackendRoute
      ? Builder<Routes[Group][Name]>
      : never;
  };
};
