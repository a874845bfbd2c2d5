import { MEMORY_GATEWAY } from "../../config/storageKeys";
import type { Outcome, WalletOwner } from "../../domain/member/accountRecords";
import { StorageGateway } from "../../gateway/StorageGateway";
import { CustomerRepository } from "./CustomerRepository";

/** Takes GoPay off the member's account. The code that stood for the link counts no more. */
export async function takeOffGoPay(owner: WalletOwner): Promise<Outcome> {
  const outcome = await CustomerRepository.create().unLinkGoPay(owner);
  if (outcome.status) await new StorageGateway().clear(MEMORY_GATEWAY.GOPAY_AUTHCODE);
  return outcome;
}
