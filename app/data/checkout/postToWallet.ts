import { walletResponseRecord } from "../../domain/payment/checkoutRecords";
import type { ResourceDescriptor } from "../../gateway/ResourceDescriptor";
import { transformClass } from "../../gateway/transformClass";
import { assertResponse, post } from "../repository";

/** A change of a wallet has failed unless the `status` of the response says otherwise. */
export const postToWallet = (resource: ResourceDescriptor, body: unknown) =>
  assertResponse(transformClass(post(resource, body), walletResponseRecord), ({ status }) => status);
