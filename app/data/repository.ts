import { APIGateWay } from "../gateway/APIGateWay";
import { DeviceHelper } from "../gateway/DeviceHelper";
import { createMissingDataError } from "../gateway/parseResponse";
import type { ResourceDescriptor } from "../gateway/ResourceDescriptor";

/** Gives the methods of a feature the form that all callers use: `CartRepository.create().getCart()`. */
export function createRepository<Methods>(methods: Methods): { create(): Methods } {
  return { create: () => methods };
}

/** For an answer from which the next step needs something, such as the number of an order: without it there was none. */
export async function assertResponse<Result>(
  answer: Promise<Result>,
  isValid: (answer: Result) => unknown,
): Promise<Result> {
  const given = await answer;
  if (!isValid(given)) throw createMissingDataError(given);
  return given;
}

/** Whether an answer is the id of what was made: a number, or the letters and digits of a guest's cart. */
export const isId = (answer: unknown) =>
  (typeof answer === "string" || typeof answer === "number") && /^\w+$/.test(String(answer));

type Headers = Record<string, string>;

/** For the requests whose answer depends on what this version of the application can do. */
export const getAppVersionHeader = (): Headers => ({ "app-version": DeviceHelper.getVersion() });

// One gateway for each call: it takes the environment and the device id that hold at that moment.
export const get = <Result>(resource: ResourceDescriptor, headers?: Headers) =>
  new APIGateWay(headers).get<Result>(resource);

export const post = <Result>(resource: ResourceDescriptor, body?: unknown, headers?: Headers) =>
  new APIGateWay(headers).post<Result>(resource, body);

/** A POST that only asks. */
export const postQuery = <Result>(resource: ResourceDescriptor, body: unknown) =>
  new APIGateWay().post<Result>(resource, body, false);

export const postForm = <Result>(resource: ResourceDescriptor, fields: Record<string, unknown>) =>
  new APIGateWay().postFormData<Result>(
    resource,
    Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, String(value)])),
  );

export const put = <Result>(resource: ResourceDescriptor, body?: unknown) =>
  new APIGateWay().put<Result>(resource, body);

export const remove = <Result>(resource: ResourceDescriptor) => new APIGateWay().delete<Result>(resource);
