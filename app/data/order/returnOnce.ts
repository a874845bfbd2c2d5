import { MEMORY_GATEWAY } from "../../config/storageKeys";
import type { Pieces, ReturnForm } from "../../domain/order/returnForm";
import { canBeAtWork, mayBeAtWork, NO_ANSWER } from "../../gateway/isUnanswered";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { StorageGateway } from "../../gateway/StorageGateway";
import { asItComes } from "../../gateway/transformClass";
import { lookForEnd } from "../inDoubt";
import { OrderRepository } from "./OrderRepository";

/** By its pieces, what could go back before each return whose shopper doesn't know yet what became of it. */
type Sent = Partial<Record<string, { since: number; available: Pieces }>>;

/** After that the same pieces are a wish of their own. */
const LIFE_MS = 24 * 60 * 60 * 1000;

const KEY = MEMORY_GATEWAY.SENT_RETURNS;
const storage = new StorageGateway();
const repository = OrderRepository.create();

/** No two orders share a line. */
const nameOf = ({ items }: ReturnForm): string =>
  JSON.stringify(items.map(({ order_item_id, qty_requested }) => [order_item_id, qty_requested]).sort());

/**
 * Sends a return, and finds out what became of it when the answer doesn't tell. Until its shopper has been told, the same
 * pieces are the same return, from whichever page they come.
 */
export async function returnOnce(form: ReturnForm, available: Pieces = {}): Promise<unknown> {
  const name = nameOf(form);
  const former = (await readSent())[name];
  if (former) {
    const isMade = await findReturn(form, former.available, canBeAtWork(former.since));
    // Until that is known, nothing is sent again.
    if (isMade === undefined) throw NO_ANSWER;
    if (isMade) return undefined;
  }
  const since = Date.now();
  await changeSent((sent) => ({ ...sent, [name]: { since, available } }));
  try {
    return await repository.createFormReturnRefund(form);
  } catch (failure) {
    const error = failure as APIError;
    const isAtWork = mayBeAtWork(error, since);
    const isMade = await findReturn(form, available, isAtWork);
    if (isMade) return undefined;
    if (isMade === false && !isAtWork) await forgetReturn(form);
    throw error;
  }
}

/** Once its shopper has been told what became of it. */
export const forgetReturn = (form: ReturnForm): Promise<void> =>
  changeSent(({ [nameOf(form)]: _told, ...others }) => others);

/** Whether the pieces are on their way back: then they can't go back any more. Nothing when nobody answers. */
function findReturn({ items }: ReturnForm, available: Pieces, isAtWork: boolean): Promise<boolean | undefined> {
  const look = async () => {
    const left = await Promise.all(
      items.map(({ order_item_id }) => repository.getQuantityRefundProduct(order_item_id)),
    );
    return items.every(
      ({ order_item_id, qty_requested }, at) =>
        Number(left[at]) <= (available[order_item_id] ?? 0) - Number(qty_requested),
    );
  };
  return lookForEnd(isAtWork, () => look().catch(() => undefined), Boolean);
}

async function readSent(): Promise<Sent> {
  const sent = (await storage.getObject(KEY, asItComes<Sent>())) ?? {};
  return Object.fromEntries(Object.entries(sent).filter(([, one]) => one && Date.now() - one.since < LIFE_MS));
}

/** A device that is full must not keep a return from being sent. */
const changeSent = async (change: (sent: Sent) => Sent): Promise<void> =>
  storage.saveObject(KEY, change(await readSent())).catch(() => {});
