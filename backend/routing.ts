import type { FastifyInstance, FastifyRequest } from "fastify";
import { getStandInProviderUrl } from "../app/config/getStandInProviderUrl.ts";
import { type BackendRoute, backendRoutes } from "../app/gateway/backendRoutes.ts";
import { allHandlers } from "./allHandlers.ts";
import { type HandlerRequest, requireMember, toJsonObject } from "./handler.ts";
import type { Shop } from "./records.ts";

/** `backendRoutes` marks these requests as "Customer", but the application also sends them for guests. */
const routesOpenToGuests = new Set<string>([
  "getQuantityRefundProduct",
  "addConfirmationPayment",
  "GetPromo",
  "GetAtomeUrl",
  "getAtomeDetail",
  "GetPayAccount",
  "getKredivoPaymentOptions",
  "RemoveLoyaltyPoint",
  "LinkOvoAccount",
  "LinkOvoSuccess",
  "CheckOvoOrderStatus",
  "SendOvoNotification",
  "setRecentViewProducts",
  "getRecentProductsData",
]);

type UsedRoute = { name: string; methods: string[]; url: string; requiresMember: boolean };

/** Converts "rest/V1/carts/{quoteId}?page=1" to "/rest/V1/carts/:quoteId". */
function toFastifyPath(path: string) {
  const [pathWithoutQuery = ""] = path.split("?");
  const trimmedPath = pathWithoutQuery.replace(/^\//, "").replace(/\/$/, "");
  return `/${trimmedPath.replace(/\{(\w+)\}/g, ":$1")}`;
}

/** The table has rows such as `GetCities: ["GET", "None", "rest/V1/provinces/{provinceId}/cities"]`. */
export function getUsedRoutes(): UsedRoute[] {
  const routes: [string, BackendRoute][] = Object.values(backendRoutes).flatMap((group) => Object.entries(group));
  return routes.flatMap(([name, [verb, token, path]]) => {
    if (verb === "UNSENT") return [];
    const methods = verb === "FORM" ? ["POST"] : verb.split(", ");
    const requiresMember = token === "Customer" && !routesOpenToGuests.has(name);
    const paths = typeof path === "string" ? [path] : path;
    return paths.map((template) => ({ name, methods, url: toFastifyPath(template), requiresMember }));
  });
}

const getOrigin = ({ protocol, host }: FastifyRequest) => `${protocol}://${host}`;

const isSentByBrowser = ({ headers }: FastifyRequest) => headers["user-agent"]?.includes("Mozilla") === true;

/** Phones only know one address of this server. */
const getProviderOrigin = (request: FastifyRequest) =>
  isSentByBrowser(request) ? getStandInProviderUrl(getOrigin(request)) : getOrigin(request);

/** Browsers can omit the Origin header if this server also serves the page. */
const getAppBaseUrl = (request: FastifyRequest) =>
  isSentByBrowser(request) ? `${request.headers.origin ?? getOrigin(request)}/` : "kelvanti://";

function findMemberByToken({ headers }: FastifyRequest, shop: Shop) {
  const token = headers.authorization?.replace(/^Bearer /, "") ?? "";
  const id = shop.memberIdsByToken.get(token);
  return shop.members.find((member) => member.id === id);
}

type HandlerRoute = { Params: Record<string, string>; Querystring: Record<string, string> };

const createHandlerRequest = (request: FastifyRequest<HandlerRoute>, shop: Shop): HandlerRequest => ({
  shop,
  method: request.method,
  origin: getOrigin(request),
  providerOrigin: getProviderOrigin(request),
  appBaseUrl: getAppBaseUrl(request),
  params: request.params,
  query: request.query,
  body: toJsonObject(request.body),
  member: findMemberByToken(request, shop),
});

export function addApiRoutes(server: FastifyInstance, getShop: () => Shop) {
  const handlersByName = new Map(Object.entries(allHandlers));
  for (const { name, methods, url, requiresMember } of getUsedRoutes()) {
    const handle = handlersByName.get(name);
    if (!handle) throw new Error(`There is no handler for ${name}.`);
    server.route<HandlerRoute>({
      method: methods,
      url,
      handler: (request, reply) => {
        const handlerRequest = createHandlerRequest(request, getShop());
        if (requiresMember) requireMember(handlerRequest);
        const response = handle(handlerRequest) ?? null;
        // Serialize strings too. Fastify would send them without quotes, which isn't JSON.
        return reply.type("application/json; charset=utf-8").send(JSON.stringify(response));
      },
    });
  }
}
