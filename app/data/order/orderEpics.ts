import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { type OrderItem, type ReturnRecord, returnRecord } from "../../domain/order/orderRecords";
import type { ReturnRequest } from "../../domain/order/returnRequest";
import { convertTypes } from "../../gateway/transformClass";
import {
  createFormReturnRefund,
  getQuantityRefundProduct,
  getReturnOrderListing,
  getReturnsGroupStatus,
  putReOrder,
} from "../../state/order";
import { addToCartEpicOptions } from "../cart/cartChangeEpicOptions";
import { createEpic, createListEpic } from "../createEpic";
import { CustomerRepository } from "../customer/CustomerRepository";
import { OrderRepository } from "./OrderRepository";
import { sendReturnRequest } from "./sendReturnRequest";

const repository = OrderRepository.create();

export const orderEpics = {
  /** Also loads the order's items, because the confirmation screen shows their product names. */
  createFormReturnRefundEpic: createEpic(
    createFormReturnRefund,
    async ({ form, email, ...formState }, { unlessCancelled }) => {
      const { response, remainingQuantities } = await unlessCancelled(sendReturnRequest(form, formState));
      // If the response lacks fields, use the values that were sent.
      const savedForm = convertTypes({ ...form, ...(response as object) }, returnRecord);
      // Ignore errors, because the back end has already received the return request. After an error message, the
      // shopper would send it again.
      const itemsOrder = await unlessCancelled(fetchOrderItems(form, email).catch(() => []));
      return { returnForm: { ...savedForm, itemsOrder }, remainingQuantities };
    },
    { unknownOutcome: "explain", queue: "returns" },
  ),
  getQuantityRefundProductEpic: createEpic(getQuantityRefundProduct, repository.getQuantityRefundProduct),
  reOrderEpic: createEpic(putReOrder, repository.reOrder, addToCartEpicOptions),
  getOrderReturnListingEpic: createListEpic(getReturnOrderListing, async ({ currentPage, pageSize, queryOrder }) => {
    const page = await repository.getReturnOrderListing(currentPage, pageSize, queryOrder);
    return { ...page, items: page.items?.map(attachProducts) };
  }),
  getReturnsGroupStatusEpic: createEpic(getReturnsGroupStatus, repository.getRmaReturnsGroupStatus, {
    whileBusy: "drop",
  }),
};

async function fetchOrderItems({ order_id, customer_id }: ReturnRequest, email?: string): Promise<OrderItem[]> {
  const isOwnOrder = CustomerHelper.isSignedIn() && Boolean(customer_id);
  const guestEmail = isOwnOrder ? undefined : email;
  const { items } = await CustomerRepository.create().orderDetail(order_id, guestEmail);
  return items ?? [];
}

function attachProducts(returnRequest: ReturnRecord): ReturnRecord {
  const items = returnRequest.items?.map((item) => ({ ...item, product: item.extension_attributes?.product }));
  return { ...returnRequest, items };
}
