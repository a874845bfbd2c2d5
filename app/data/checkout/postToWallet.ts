import { walletResponseRecord } from "../../domain/payment/checkoutRecords";
import type { ResourceDescriptor } from "../../gateway/ResourceDescriptor";
import { transformClass } from "../../gateway/transformClass";
import { assertResponse, post } from "../repository";

/** If `status` is false or missing, the wallet wasn't changed. */
export const postToWallet = (resource: ResourceDescriptor, body: unknown) =>
  assertResponse(transformClass(post(resource, body), walletResponseRecord), ({ status }) => status);
