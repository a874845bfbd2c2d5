import { MEMORY_GATEWAY } from "../../config/storageKeys";
import type { Pieces, ReturnForm, ReturnOrigin } from "../../domain/order/returnForm";
import { canBeAtWork, mayBeAtWork, NO_ANSWER } from "../../gateway/isUnanswered";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { StorageGateway } from "../../gateway/StorageGateway";
import { asItComes } from "../../gateway/transformClass";
import { lookForEnd } from "../inDoubt";
import { OrderRepository } from "./OrderRepository";

/** `isDoubted`: its shopper has read that nobody knows what became of it. */
type SentReturn = { since: number; available?: Pieces; isDoubted?: boolean };

/** By its pieces, each return whose shopper hasn't read yet what became of it. */
type Sent = Partial<Record<string, SentReturn>>;

/** Without an answer it was found. `left`, what else can go back, is given to a page that was opened later. */
type MadeReturn = { answer?: unknown; left?: Pieces };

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
 * pieces are the same return for a page that was open by then. Whether they are for a later one, only the shopper knows.
 */
export async function returnOnce(form: ReturnForm, { openedAt = 0, available }: ReturnOrigin): Promise<MadeReturn> {
  const name = nameOf(form);
  const keep = (one: SentReturn) => changeSent((sent) => ({ ...sent, [name]: one }));
  const former = (await readSent())[name];
  if (former) {
    const left = await findReturn(form, former, !former.isDoubted && canBeAtWork(former.since));
    if (left) return former.since >= openedAt ? {} : { left };
    if (left === undefined) {
      // Until that is known, nothing is sent again.
      await keep({ ...former, isDoubted: true });
      throw NO_ANSWER;
    }
  }
  const sent = { since: Date.now(), available };
  await keep(sent);
  try {
    return { answer: await repository.createFormReturnRefund(form) };
  } catch (failure) {
    const error = failure as APIError;
    const isAtWork = mayBeAtWork(error, sent.since);
    const left = await findReturn(form, sent, isAtWork);
    if (left) return {};
    await (left === false && !isAtWork ? forgetReturn(form) : keep({ ...sent, isDoubted: true }));
    throw error;
  }
}

/** Once its shopper has been told what became of it. */
export const forgetReturn = (form: ReturnForm): Promise<void> =>
  changeSent(({ [nameOf(form)]: _told, ...others }) => others);

/**
 * What else of its lines can go back when the pieces are on their way: then they can't any more. False when they aren't,
 * and nothing when nobody answers.
 */
function findReturn({ items }: ReturnForm, { available = {} }: SentReturn, isAtWork: boolean) {
  const look = async (): Promise<Pieces | false> => {
    const left = await Promise.all(
      items.map(({ order_item_id }) => repository.getQuantityRefundProduct(order_item_id)),
    );
    const isMade = items.every(
      ({ order_item_id, qty_requested }, at) =>
        Number(left[at]) <= (available[order_item_id] ?? 0) - Number(qty_requested),
    );
    return isMade && Object.fromEntries(items.map(({ order_item_id }, at) => [order_item_id, Number(left[at])]));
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
