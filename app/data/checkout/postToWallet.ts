import { walletResponseRecord } from "../../domain/payment/checkoutRecords";
import type { ResourceDescriptor } from "../../gateway/ResourceDescriptor";
import { transformClass } from "../../gateway/transformClass";
import { assertResponse, post } from "../repository";

/** Throws an error if the `status` of the response is missing or false, because the wallet wasn't changed then. */
export const postToWallet = (resource: ResourceDescriptor, body: unknown) =>
  assertResponse(transformClass(post(resource, body), walletResponseRecord), ({ status }) => status);
