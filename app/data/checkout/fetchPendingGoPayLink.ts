import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { StorageGateway } from "../../gateway/StorageGateway";
import { CheckoutRepository } from "./CheckoutRepository";

/** Returns the URL on which the member can finish linking GoPay, if the linking was started on this device. */
export async function fetchPendingGoPayLink(email?: string): Promise<string | undefined> {
  const savedLinking = await new StorageGateway().getObject(MEMORY_GATEWAY.LINKING_GOPAY_URL, { email: "" });
  if (!email || savedLinking?.email !== email) return undefined;
  const repository = CheckoutRepository.create();
  const account = await repository.getPayAccount();
  if (account?.response !== "PENDING") return undefined;
  const { status: isFound, response: url } = (await repository.getPenddingGoPayLinkAccount()) ?? {};
  return (isFound && url) || undefined;
}
