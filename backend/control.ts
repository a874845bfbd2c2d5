// Lets tests read what arrived and what the back end keeps, and disturb what comes next.

import { Readable } from "node:stream";
import { setTimeout as wait } from "node:timers/promises";
import type { FastifyInstance, FastifyRequest } from "fastify";
import { fieldsOf, numberOf, textOf } from "./answer.ts";
import type { Shop } from "./records.ts";

export type Arrival = {
  method: string;
  path: string;
  /** The path as the table of routes has it, the same whatever cart or product is meant. */
  route: string;
  query: string;
  headers: Record<string, unknown>;
  body: unknown;
  /** 0 until it is answered. */
  status: number;
  /** What the shopper owns is different after it. */
  isChange: boolean;
  /** An order of a test disturbed it. */
  isDisturbed: boolean;
};

export type Order = {
  /** Any method when it is left out. */
  method?: string;
  /** The beginning of the path. */
  path?: string;
  /** The whole path as the table of routes has it. */
  route?: string;
  /** So many requests pass before it takes effect. */
  skip?: number;
  times?: number;
  /** Milliseconds that the request waits before it is worked on. */
  delay?: number;
  /** An answer in the place of the back end's own. */
  status?: number;
  body?: unknown;
  /** The request is carried out, and the line breaks before its answer. */
  cut?: boolean;
};

const ownPath = "/_control";
const mostArrivals = 10_000;

function addressOf({ url }: FastifyRequest) {
  const [path = "", query = ""] = url.split(/\?(.*)/s);
  return { path, query };
}

const trimmed = (path: string) => path.replace(/^\/+/, "");

/** What the shopper owns: that must never get lost or come twice. */
export const belongings = ({ members, carts, orders, returns, refunds, reviews }: Shop) => ({
  // What a member looked at or read is noted along the way.
  members: members.map(({ seen: _seen, messages: _messages, ...member }) => member),
  carts: carts
    .filter(({ lines }) => lines.length > 0)
    .map(({ id, memberId, lines, coupons, usesPoints }) => ({
      ...{ id, memberId, coupons, usesPoints },
      lines: lines.map(({ product, variant, qty }) => ({ sku: variant?.sku ?? product.sku, name: product.name, qty })),
    })),
  orders: orders.map(({ entity_id, increment_id, status }) => ({ entity_id, increment_id, status })),
  returns: returns.length,
  refunds: refunds.length,
  reviews: reviews.length,
});

export type Belongings = ReturnType<typeof belongings>;

/** Begins and breaks off: after a connection that ends without a word, a browser sends the request again by itself. */
async function* brokenAnswer() {
  yield " ";
  await wait(50);
  throw new Error("The line broke.");
}

export function addControl(server: FastifyInstance, shopNow: () => Shop, reset: () => void) {
  let arrivals: Arrival[] = [];
  let orders: (Order & { skip: number; times: number })[] = [];

  const isOwn = (request: FastifyRequest) => request.url.startsWith(ownPath);

  /** A request is on record from its arrival, however long its answer is held back. */
  const records = new WeakMap<FastifyRequest, { arrival: Arrival; isCut?: boolean; ownedBefore?: string }>();
  const owned = () => JSON.stringify(belongings(shopNow()));

  function orderFor(method: string, path: string, route: string) {
    const meant = orders.filter(
      (one) =>
        (!one.method || one.method === method) &&
        (!one.route || one.route === route) &&
        trimmed(path).startsWith(one.path ?? ""),
    );
    const order = meant.find(({ skip }) => skip === 0);
    // Each order counts every request that it is meant for, whatever disturbs it.
    for (const one of meant) if (one.skip > 0) one.skip--;
    if (!order) return undefined;
    order.times--;
    if (order.times === 0) orders = orders.filter((other) => other !== order);
    return order;
  }

  server.addHook("preHandler", async (request, reply) => {
    if (isOwn(request)) return;
    const { method, headers, body } = request;
    const { path, query } = addressOf(request);
    const route = request.routeOptions.url ?? "";
    const order = orderFor(method, path, route);
    const arrival = { method, path, route, query, headers, body, status: 0, isChange: false, isDisturbed: !!order };
    arrivals.push(arrival);
    if (arrivals.length > mostArrivals) arrivals.shift();
    const record = { arrival, isCut: order?.cut, ownedBefore: "" };
    records.set(request, record);

    if (order?.delay) await wait(order.delay);
    if (order?.status !== undefined || order?.body !== undefined) {
      reply.code(order.status ?? 200).type("application/json; charset=utf-8");
      return reply.send(JSON.stringify(order.body ?? { message: "", code: 0 }));
    }
    if (method !== "GET") record.ownedBefore = owned();
  });

  server.addHook("onSend", async (request, reply, payload) => {
    const record = records.get(request);
    if (!record) return payload;
    record.arrival.status = reply.statusCode;
    record.arrival.isChange = !!record.ownedBefore && record.ownedBefore !== owned();
    return record.isCut ? Readable.from(brokenAnswer()) : payload;
  });

  server.get(`${ownPath}/requests`, () => arrivals);
  server.delete(`${ownPath}/requests`, () => {
    arrivals = [];
    return true;
  });
  server.get(`${ownPath}/belongings`, () => belongings(shopNow()));
  server.post(`${ownPath}/next`, (request) => {
    const sent = fieldsOf(request.body);
    orders.push({
      method: textOf(sent.method).toUpperCase(),
      path: trimmed(textOf(sent.path)),
      route: textOf(sent.route),
      skip: numberOf(sent.skip),
      times: numberOf(sent.times) || 1,
      delay: numberOf(sent.delay),
      status: sent.status === undefined ? undefined : numberOf(sent.status),
      body: sent.body,
      cut: sent.cut === true,
    });
    return true;
  });
  server.post(`${ownPath}/reset`, () => {
    arrivals = [];
    orders = [];
    reset();
    return true;
  });
}
