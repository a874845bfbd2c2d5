import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { type ReturnRecord, returnRecord } from "../../domain/order/orderRecords";
import { toRecord } from "../../gateway/transformClass";
import {
  createFormReturnRefund,
  getQuantityRefundProduct,
  getReturnOrderListing,
  getReturnsGroupStatus,
  putReOrder,
} from "../../state/order";
import { cartChangeOptions } from "../cart/cartChangeOptions";
import { createEpic, createListEpic } from "../createEpic";
import { CustomerRepository } from "../customer/CustomerRepository";
import { OrderRepository } from "./OrderRepository";
import { sendReturnRequest } from "./sendReturnRequest";

const repository = OrderRepository.create();

export const orderEpics = {
  /** Also loads the order's items, because the confirmation screen shows their product names. */
  createFormReturnRefundEpic: createEpic(
    createFormReturnRefund,
    async ({ form, email, ...origin }, { unlessCancelled }) => {
      const { answer, left } = await unlessCancelled(sendReturnRequest(form, origin));
      // The response can lack fields, which then have the values that were sent.
      const saved = toRecord({ ...form, ...(answer as object) }, returnRecord);
      // The return request was received, even if its order can't be loaded. After an error message, the shopper would
      // send it again.
      const isOwn = CustomerHelper.isSignedIn() && Boolean(form.customer_id);
      const order = CustomerRepository.create().orderDetail(form.order_id, isOwn ? "" : email);
      const itemsOrder = await unlessCancelled(
        order.then(
          ({ items }) => items ?? [],
          () => [],
        ),
      );
      return { returnForm: { ...saved, itemsOrder }, remainingQuantities: left };
    },
    { unknownOutcome: "explain", queue: "returns" },
  ),
  getQuantityRefundProductEpic: createEpic(getQuantityRefundProduct, repository.getQuantityRefundProduct),
  reOrderEpic: createEpic(putReOrder, repository.reOrder, cartChangeOptions),
  getOrderReturnListingEpic: createListEpic(getReturnOrderListing, async ({ currentPage, pageSize, queryOrder }) => {
    const page = await repository.getReturnOrderListing(currentPage, pageSize, queryOrder);
    return { ...page, items: page.items?.map(attachProducts) };
  }),
  getReturnsGroupStatusEpic: createEpic(getReturnsGroupStatus, repository.getRmaReturnsGroupStatus, {
    policy: "drop-while-busy",
  }),
};

function attachProducts(order: ReturnRecord): ReturnRecord {
  return { ...order, items: order.items?.map((item) => ({ ...item, product: item.extension_attributes?.product })) };
}
