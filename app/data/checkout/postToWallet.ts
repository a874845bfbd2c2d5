import { walletResponseRecord } from "../../domain/payment/checkoutRecords";
import type { ResourceDescriptor } from "../../gateway/ResourceDescriptor";
import { transformClass } from "../../gateway/transformClass";
import { assertResponse, post } from "../repository";

/** Links, pays or unlinks: done is only what the wallet's `status` calls so, in whatever form. */
export const postToWallet = (resource: ResourceDescriptor, body: unknown) =>
  assertResponse(transformClass(post(resource, body), walletResponseRecord), ({ status }) => status);
