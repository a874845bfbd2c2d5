import { MEMORY_GATEWAY } from "../../config/storageKeys";
import type { WalletOwner } from "../../domain/member/accountRecords";
import { StorageGateway } from "../../gateway/StorageGateway";
import { CustomerRepository } from "./CustomerRepository";

/** Takes GoPay off the member's account. The code that stood for the link counts no more. */
export async function takeOffGoPay(owner: WalletOwner): Promise<unknown> {
  const answer = await CustomerRepository.create().unLinkGoPay(owner);
  await new StorageGateway().clear(MEMORY_GATEWAY.GOPAY_AUTHCODE);
  return answer;
}
