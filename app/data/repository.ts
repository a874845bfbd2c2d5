import { APIGateWay } from "../gateway/APIGateWay";
import { DeviceHelper } from "../gateway/DeviceHelper";
import { createMissingDataError } from "../gateway/parseResponse";
import type { APIError, ResourceDescriptor } from "../gateway/ResourceDescriptor";

/** All repositories are called in this form: `CartRepository.create().getCart()`. */
export function defineRepository<Methods>(methods: Methods): { create(): Methods } {
  return { create: () => methods };
}

/** Throws an error if the response lacks what the next step needs, such as the number of an order. */
export async function assertResponse<Result>(
  request: Promise<Result>,
  isValid: (response: Result) => unknown,
): Promise<Result> {
  const response = await request;
  if (!isValid(response)) throw createMissingDataError(response);
  return response;
}

/** A guest's cart id is a text of letters and digits, not a number. */
export const isId = (response: unknown) =>
  (typeof response === "string" || typeof response === "number") && /^\w+$/.test(String(response));

type Headers = Record<string, string>;

export const getAppVersionHeader = (): Headers => ({ "app-version": DeviceHelper.getVersion() });

export const get = <Result>(resource: ResourceDescriptor, headers?: Headers) =>
  new APIGateWay(headers).get<Result>(resource);

/**
 * Loads a list of the member, such as the wishlist. If it has never had any entries, the back end can respond with status
 * 404 and a message. Without a message, the request has failed.
 */
export const getMemberList = (resource: ResourceDescriptor) =>
  get(resource).catch((error: APIError) => {
    if (error.status === 404 && error.message) return [];
    throw error;
  });

export const post = <Result>(resource: ResourceDescriptor, body?: unknown, headers?: Headers) =>
  new APIGateWay(headers).post<Result>(resource, body);

export function fetchWithPost<Result>(resource: ResourceDescriptor, body: unknown) {
  const isChange = false;
  return new APIGateWay().post<Result>(resource, body, isChange);
}

export const postForm = <Result>(resource: ResourceDescriptor, fields: Record<string, unknown>) =>
  new APIGateWay().postFormData<Result>(resource, convertValuesToText(fields));

const convertValuesToText = (fields: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, String(value)]));

export const put = <Result>(resource: ResourceDescriptor, body?: unknown) =>
  new APIGateWay().put<Result>(resource, body);

export const deleteResource = <Result>(resource: ResourceDescriptor) => new APIGateWay().delete<Result>(resource);
