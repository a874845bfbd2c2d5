import { MEMORY_GATEWAY } from "../../config/storageKeys";
import type { QuantityByItemId, ReturnFormState, ReturnRequest } from "../../domain/order/returnRequest";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { mayStillBeInProgress, NO_RESPONSE, wasSentRecently } from "../../gateway/requestOutcome";
import { StorageGateway } from "../../gateway/StorageGateway";
import { keepUnconverted } from "../../gateway/transformClass";
import { pollUntil } from "../unknownOutcome";
import { OrderRepository } from "./OrderRepository";

/** `available` is how many pieces of each order item could be sent back before this request. */
type SavedReturnRequest = { since: number; available?: QuantityByItemId; isReportedAsUnknown?: boolean };

/** Return requests whose outcome the shopper doesn't know yet. `getReturnRequestKey` creates the keys. */
type SavedReturnRequests = Partial<Record<string, SavedReturnRequest>>;

type Outcome = { outcome: "received"; left: QuantityByItemId } | { outcome: "notReceived" | "unknown" };

type ReceivedRequest = {
  /** Missing if the response got lost. */
  response?: unknown;
  /**
   * The quantities that can still be returned. Only set if the same request was already sent before the form was
   * opened.
   */
  left?: QuantityByItemId;
};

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
 * Sends a return request, and finds out the outcome if the response got lost. The device saves the request until the
 * shopper knows the outcome, so that a second attempt doesn't return the same items twice.
 */
export async function sendReturnRequest(
  form: ReturnRequest,
  { openedAt = 0, available }: ReturnFormState,
): Promise<ReceivedRequest> {
  const save = (request: SavedReturnRequest) =>
    updateSavedReturnRequests((requests) => ({ ...requests, [getReturnRequestKey(form)]: request }));

  const earlier = (await readSavedReturnRequests())[getReturnRequestKey(form)];
  if (earlier) {
    const isInProgress = !earlier.isReportedAsUnknown && wasSentRecently(earlier.since);
    const found = await findReturnRequestOutcome(form, earlier, isInProgress);
    if (found.outcome === "received") return earlier.since >= openedAt ? {} : { left: found.left };
    if (found.outcome === "unknown") {
      await save({ ...earlier, isReportedAsUnknown: true });
      throw NO_RESPONSE;
    }
  }

  const request = { since: Date.now(), available };
  await save(request);
  try {
    return { response: await repository.createFormReturnRefund(form) };
  } catch (failure) {
    const error = failure as APIError;
    const isInProgress = mayStillBeInProgress(error, request.since);
    const { outcome } = await findReturnRequestOutcome(form, request, isInProgress);
    if (outcome === "received") return {};
    if (outcome === "notReceived" && !isInProgress) await deleteSavedReturnRequest(form);
    else await save({ ...request, isReportedAsUnknown: true });
    throw error;
  }
}

export const deleteSavedReturnRequest = (form: ReturnRequest): Promise<void> =>
  updateSavedReturnRequests(({ [getReturnRequestKey(form)]: _forgotten, ...others }) => others);

/** If the back end has received the request, fewer items can be returned than before. */
function findReturnRequestOutcome(
  { items }: ReturnRequest,
  { available = {} }: SavedReturnRequest,
  isInProgress: boolean,
): Promise<Outcome> {
  const check = async (): Promise<Outcome> => {
    const quantities = await Promise.all(
      items.map(({ order_item_id }) => repository.getQuantityRefundProduct(order_item_id)),
    );
    const left: QuantityByItemId = Object.fromEntries(
      items.map(({ order_item_id }, index) => [order_item_id, Number(quantities[index])]),
    );
    const isReceived = items.every(({ order_item_id: id, qty_requested }) => {
      const expected = (available[id] ?? 0) - Number(qty_requested);
      return Number(left[id]) <= expected;
    });
    return isReceived ? { outcome: "received", left } : { outcome: "notReceived" };
  };
  return pollUntil(
    isInProgress,
    () => check().catch((): Outcome => ({ outcome: "unknown" })),
    ({ outcome }) => outcome === "received",
  );
}

async function readSavedReturnRequests(): Promise<SavedReturnRequests> {
  const requests = (await storage.getObject(KEY, keepUnconverted<SavedReturnRequests>())) ?? {};
  const isCurrent = (request?: SavedReturnRequest) => request && Date.now() - request.since < LIFETIME_MS;
  return Object.fromEntries(Object.entries(requests).filter(([, request]) => isCurrent(request)));
}

/** Ignores a full storage, because the return request must be sent anyway. */
const updateSavedReturnRequests = async (
  change: (requests: SavedReturnRequests) => SavedReturnRequests,
): Promise<void> => storage.saveObject(KEY, change(await readSavedReturnRequests())).catch(() => {});
