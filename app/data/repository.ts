import { APIGateWay } from "../gateway/APIGateWay";
import { DeviceHelper } from "../gateway/DeviceHelper";
import { NO_ANSWER } from "../gateway/isUnanswered";
import type { ResourceDescriptor } from "../gateway/ResourceDescriptor";

/** Gives the methods of a feature the form that all callers use: `CartRepository.create().getCart()`. */
export function repository<Methods>(methods: Methods): { create(): Methods } {
  return { create: () => methods };
}

/**
 * An answer without what it is to prove, such as the number of an order, tells as little as none: whether the change was
 * made has to be looked up.
 */
export async function proven<Answer>(answer: Promise<Answer>, isProof: (answer: Answer) => unknown): Promise<Answer> {
  const given = await answer;
  if (!isProof(given)) throw NO_ANSWER;
  return given;
}

/**
 * The same for a change whose answer has no form of its own: an empty record, or `false`, doesn't tell that it was made. The
 * back end's word for "done, and nothing to say" is an empty list.
 */
export const confirmed = <Answer>(answer: Promise<Answer>) =>
  proven(answer, (told) => !["{}", "false"].includes(JSON.stringify(told)));

/** Whether an answer is the id of what was made: a number, or the letters and digits of a guest's cart. */
export const isId = (answer: unknown) =>
  (typeof answer === "string" || typeof answer === "number") && /^\w+$/.test(String(answer));

/** Whether an answer says that something is done. */
export const isDone = (answer: unknown) => answer === true;

type Headers = Record<string, string>;

/** For the requests whose answer depends on what this version of the application can do. */
export const appVersion = (): Headers => ({ "app-version": DeviceHelper.getVersion() });

// One gateway for each call: it takes the environment and the device id that hold at that moment.
export const get = <Result>(resource: ResourceDescriptor, headers?: Headers) =>
  new APIGateWay(headers).get<Result>(resource);

export const post = <Result>(resource: ResourceDescriptor, body?: unknown, headers?: Headers) =>
  new APIGateWay(headers).post<Result>(resource, body);

export const postForm = <Result>(resource: ResourceDescriptor, fields: Record<string, unknown>) =>
  new APIGateWay().postFormData<Result>(
    resource,
    Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, String(value)])),
  );

export const put = <Result>(resource: ResourceDescriptor, body?: unknown) =>
  new APIGateWay().put<Result>(resource, body);

export const remove = <Result>(resource: ResourceDescriptor) => new APIGateWay().delete<Result>(resource);
