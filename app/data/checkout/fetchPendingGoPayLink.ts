import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { StorageGateway } from "../../gateway/StorageGateway";
import { CheckoutRepository } from "./CheckoutRepository";

/** Where the member finishes a link to GoPay that was begun on this phone; nothing when there is none to finish. */
export async function fetchPendingGoPayLink(email?: string): Promise<string | undefined> {
  const begun = await new StorageGateway().getObject(MEMORY_GATEWAY.LINKING_GOPAY_URL, { email: "" });
  if (!email || begun?.email !== email) return undefined;
  const repository = CheckoutRepository.create();
  const { response } = (await repository.getPayAccount()) ?? {};
  if (response !== "PENDING") return undefined;
  const link = await repository.getPenddingGoPayLinkAccount();
  return link?.status ? link.response || undefined : undefined;
}
