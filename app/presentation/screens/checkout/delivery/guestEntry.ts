// What a guest has typed for an order: who looks back into the cart finds it in the next checkout.

import { MEMORY_GATEWAY } from "../../../../config/storageKeys";
import type { Address } from "../../../../domain/member/memberRecords";
import { SessionListener } from "../../../../domain/member/SessionListener";
import { MemoryGateway } from "../../../../gateway/MemoryGateway";

type GuestEntry = { email?: string; address?: Address };

const session = () => SessionListener.getInstance().session;

/** Whoever signs in or out after the guest sees nothing of it. */
export function readGuestEntry(): GuestEntry {
  const kept = MemoryGateway.get(MEMORY_GATEWAY.GUEST_ENTRY);
  return kept?.session === session() ? (kept?.entry ?? {}) : {};
}

export function keepGuestEntry(change: GuestEntry): void {
  MemoryGateway.set(MEMORY_GATEWAY.GUEST_ENTRY, { session: session(), entry: { ...readGuestEntry(), ...change } });
}
