// Lets tests read what arrived, and hold back or refuse what comes next.

import { setTimeout as wait } from "node:timers/promises";
import type { FastifyInstance, FastifyRequest } from "fastify";
import { fieldsOf, numberOf, textOf } from "./answer.ts";

type Arrival = { method: string; path: string; query: string; headers: object; body: unknown; status: number };
type Order = { method: string; path: string; status?: number; body?: unknown; delay: number; times: number };

const ownPath = "/_control";
const mostArrivals = 10_000;

function addressOf({ url }: FastifyRequest) {
  const [path = "", query = ""] = url.split(/\?(.*)/s);
  return { path, query };
}

export function addControl(server: FastifyInstance, reset: () => void) {
  let arrivals: Arrival[] = [];
  let orders: Order[] = [];

  const isOwn = (request: FastifyRequest) => request.url.startsWith(ownPath);

  /** A request is on record from its arrival, however long its answer is held back. */
  const records = new WeakMap<FastifyRequest, Arrival>();

  server.addHook("preHandler", async (request, reply) => {
    if (isOwn(request)) return;
    const { method, headers, body } = request;
    const arrival = { method, ...addressOf(request), headers, body, status: 0 };
    records.set(request, arrival);
    arrivals.push(arrival);
    if (arrivals.length > mostArrivals) arrivals.shift();

    const path = arrival.path.replace(/^\/+/, "");
    const order = orders.find((one) => path.startsWith(one.path) && (!one.method || one.method === method));
    if (!order) return;
    order.times--;
    if (order.times === 0) orders = orders.filter((other) => other !== order);
    await wait(order.delay);
    if (order.status === undefined && order.body === undefined) return;
    reply.code(order.status ?? 200).type("application/json; charset=utf-8");
    return reply.send(JSON.stringify(order.body ?? { message: "", code: 0 }));
  });

  server.addHook("onSend", async (request, reply) => {
    const arrival = records.get(request);
    if (arrival) arrival.status = reply.statusCode;
  });

  server.get(`${ownPath}/requests`, () => arrivals);
  server.delete(`${ownPath}/requests`, () => {
    arrivals = [];
    return true;
  });
  server.post(`${ownPath}/next`, (request) => {
    const sent = fieldsOf(request.body);
    orders.push({
      method: textOf(sent.method).toUpperCase(),
      path: textOf(sent.path).replace(/^\/+/, ""),
      status: sent.status === undefined ? undefined : numberOf(sent.status),
      body: sent.body,
      delay: numberOf(sent.delay),
      times: numberOf(sent.times) || 1,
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
