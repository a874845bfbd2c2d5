import { MEMORY_GATEWAY } from "../../config/storageKeys";
import type {
  QuantityByItemId,
  ReturnFormState,
  ReturnRequest,
  SavedReturnRequest,
} from "../../domain/order/returnRequest";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { mayBackEndStillBeProcessing, NO_RESPONSE, wasSentRecently } from "../../gateway/requestOutcome";
import { StorageGateway } from "../../gateway/StorageGateway";
import { keepTypes } from "../../gateway/transformClass";
import { pollUntil } from "../unknownOutcome";
import { OrderRepository } from "./OrderRepository";

type SavedAttempt = {
  since: number;
  /** The quantities that could be returned before this attempt. */
  available?: QuantityByItemId;
  /** The shopper has read that the outcome is unknown. The next attempt then doesn't wait for the outcome again. */
  isReportedAsUnknown?: boolean;
};

/** The attempts that the back end hasn't confirmed yet. `getReturnRequestKey` creates the keys. */
type SavedAttempts = Partial<Record<string, SavedAttempt>>;

type Outcome = { outcome: "received" | "notReceived" | "unknown"; remainingQuantities?: QuantityByItemId };

type ReceivedRequest = { response?: unknown } & Pick<SavedReturnRequest, "remainingQuantities">;
const RECEIVED_WITHOUT_RESPONSE: ReceivedRequest = {};

/** After this time, a request for the same items counts as a new one. */
const LIFETIME_MS = 24 * 60 * 60 * 1000;

const KEY = MEMORY_GATEWAY.SENT_RETURN_REQUESTS;
const storage = new StorageGateway();
const repository = OrderRepository.create();

/**
 * Requests with the same items and quantities get the same key. The key needs no order id, because each order item
 * belongs to one order only.
 */
const getReturnRequestKey = ({ items }: ReturnRequest): string =>
  JSON.stringify(items.map(({ order_item_id, qty_requested }) => [order_item_id, qty_requested]).sort());

/**
 * Never returns the same items twice, even if a response gets lost:
 * 1. If the device has saved an earlier attempt, finds out whether the back end has received it.
 * 2. Saves this attempt with `available`, the quantities that could be returned before, and sends the request.
 * 3. After an error, compares these quantities with the current ones to find out the outcome.
 */
export async function sendReturnRequest(
  request: ReturnRequest,
  { openedAt = 0, available }: ReturnFormState,
): Promise<ReceivedRequest> {
  const earlierAttempt = (await readSavedReturnAttempts())[getReturnRequestKey(request)];
  const received = earlierAttempt && (await findReceivedRequest(request, earlierAttempt, openedAt));
  if (received) return received;

  const attempt = { since: Date.now(), available };
  await saveReturnAttempt(request, attempt);
  try {
    return { response: await repository.createFormReturnRefund(request) };
  } catch (failure) {
    const error = failure as APIError;
    const isInProgress = mayBackEndStillBeProcessing(error, attempt.since);
    const { outcome } = await findReturnRequestOutcome(request, attempt, isInProgress);
    if (outcome === "received") return RECEIVED_WITHOUT_RESPONSE;
    const isSafeToRepeat = outcome === "notReceived" && !isInProgress;
    // If the attempt stays saved, the next one first finds out whether the back end has received this one.
    if (isSafeToRepeat) await deleteSavedReturnAttempt(request);
    else await saveReturnAttempt(request, { ...attempt, isReportedAsUnknown: true });
    throw error;
  }
}

/** Returns undefined if the back end hasn't received the earlier attempt. Then it is safe to send the request again. */
async function findReceivedRequest(request: ReturnRequest, attempt: SavedAttempt, formOpenedAt: number) {
  // If the shopper has already waited for the outcome in vain, don't wait again.
  const isInProgress = !attempt.isReportedAsUnknown && wasSentRecently(attempt.since);
  const result = await findReturnRequestOutcome(request, attempt, isInProgress);
  if (result.outcome === "notReceived") return undefined;
  if (result.outcome === "unknown") {
    await saveReturnAttempt(request, { ...attempt, isReportedAsUnknown: true });
    throw NO_RESPONSE;
  }
  const wasSentFromThisForm = attempt.since >= formOpenedAt;
  if (wasSentFromThisForm) return RECEIVED_WITHOUT_RESPONSE;
  // The shopper sent the request on an earlier visit, so the form says so, and shows what can still be returned.
  return { remainingQuantities: result.remainingQuantities };
}

const saveReturnAttempt = (request: ReturnRequest, attempt: SavedAttempt): Promise<void> =>
  updateSavedReturnAttempts((attempts) => ({ ...attempts, [getReturnRequestKey(request)]: attempt }));

export const deleteSavedReturnAttempt = (request: ReturnRequest): Promise<void> =>
  updateSavedReturnAttempts(({ [getReturnRequestKey(request)]: _deleted, ...others }) => others);

function findReturnRequestOutcome(request: ReturnRequest, attempt: SavedAttempt, isInProgress: boolean) {
  const check = () => findOutcomeFromQuantities(request, attempt).catch((): Outcome => ({ outcome: "unknown" }));
  return isInProgress ? pollUntil(({ outcome }) => outcome === "received", check) : check();
}

/** If three shirts could be returned, and two are in the request, the back end has received it when one is left. */
async function findOutcomeFromQuantities({ items }: ReturnRequest, { available = {} }: SavedAttempt): Promise<Outcome> {
  const entries = items.map(async ({ order_item_id: id }) => [id, await repository.getQuantityRefundProduct(id)]);
  const remainingQuantities: QuantityByItemId = Object.fromEntries(await Promise.all(entries));
  const isReceived = items.every(({ order_item_id: id, qty_requested }) => {
    const quantityAfterReturn = (available[id] ?? 0) - Number(qty_requested);
    return Number(remainingQuantities[id]) <= quantityAfterReturn;
  });
  return { outcome: isReceived ? "received" : "notReceived", remainingQuantities };
}

async function readSavedReturnAttempts(): Promise<SavedAttempts> {
  const attempts = (await storage.getObject(KEY, keepTypes<SavedAttempts>())) ?? {};
  const isCurrent = (attempt?: SavedAttempt) => attempt && Date.now() - attempt.since < LIFETIME_MS;
  return Object.fromEntries(Object.entries(attempts).filter(([, attempt]) => isCurrent(attempt)));
}

const updateSavedReturnAttempts = async (change: (attempts: SavedAttempts) => SavedAttempts): Promise<void> =>
  storage.saveObject(KEY, change(await readSavedReturnAttempts()));
