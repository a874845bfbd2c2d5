// Puts every row of the application's own table of paths before its answer.

import type { FastifyInstance, FastifyRequest } from "fastify";
import { type BackendRoute, backendRoutes } from "../app/gateway/backendRoutes.ts";
import { type Call, fieldsOf, signedIn } from "./answer.ts";
import { answers } from "./answers.ts";
import type { Shop } from "./records.ts";

/** Requests that guests make with a customer token they don't have. */
const openToGuests = new Set<string>([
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

export type Row = { name: string; methods: string[]; url: string; forMembers: boolean };

const methodsOf = (verb: BackendRoute[0]) => (verb === "FORM" ? ["POST"] : verb.split(", "));

/** `{name}` becomes `:name`; the query is no part of a route. */
const urlOf = (path: string) =>
  `/${path.replace(/^\//, "").split("?")[0]}`.replace(/\{(\w+)\}/g, ":$1").replace(/\/$/, "");

export function sentRows(): Row[] {
  const rows: [string, BackendRoute][] = Object.values(backendRoutes).flatMap((group) => Object.entries(group));
  return rows
    .filter(([, [verb]]) => verb !== "UNSENT")
    .flatMap(([name, [verb, token, path]]) =>
      (typeof path === "string" ? [path] : path).map((template) => ({
        name,
        methods: methodsOf(verb),
        url: urlOf(template),
        forMembers: token === "Customer" && !openToGuests.has(name),
      })),
    );
}

/** While the page comes from a server of its own, its requests say from where. */
const appLinkOf = ({ headers }: FastifyRequest) =>
  headers["user-agent"]?.includes("Mozilla") ? `${headers.origin ?? ""}/` : "kelvanti://";

const originOf = (request: FastifyRequest) => `${request.protocol}://${request.host}`;

function memberOf({ headers }: FastifyRequest, shop: Shop) {
  const token = headers.authorization?.replace(/^Bearer /, "") ?? "";
  const id = shop.tokens.get(token);
  return shop.members.find((member) => member.id === id);
}

export function addRoutes(server: FastifyInstance, shopNow: () => Shop) {
  const answerByName = new Map(Object.entries(answers));
  for (const { name, methods, url, forMembers } of sentRows()) {
    const answer = answerByName.get(name);
    if (!answer) throw new Error(`Nothing answers ${name}.`);
    server.route<{ Params: Record<string, string>; Querystring: Record<string, string> }>({
      method: methods,
      url,
      handler: (request, reply) => {
        const shop = shopNow();
        const call: Call = {
          shop,
          method: request.method,
          origin: originOf(request),
          appLink: appLinkOf(request),
          params: request.params,
          query: request.query,
          body: fieldsOf(request.body),
          member: memberOf(request, shop),
        };
        if (forMembers) signedIn(call);
        // Even a text goes out as JSON.
        return reply.type("application/json; charset=utf-8").send(JSON.stringify(answer(call) ?? null));
      },
    });
  }
}
