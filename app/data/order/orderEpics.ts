import type { ReturnOrder } from "../../domain/order/orderRecords";
import { getCart, getCartTotals } from "../../state/cart";
import { createFormReturnRefund, getReturnOrderListing, getReturnsGroupStatus, putReOrder } from "../../state/order";
import { CustomerRepository } from "../customer/CustomerRepository";
import { flow, listFlow, specialFlow } from "../flow";
import { OrderRepository } from "./OrderRepository";

const repository = OrderRepository.create();

export const orderEpics = {
  /** The order's lines name the products on the page that confirms the return. */
  createFormReturnRefundEpic: specialFlow(
    createFormReturnRefund,
    async (form, { wait }) => {
      const saved = await wait(repository.createFormReturnRefund(form));
      // The return stands, whether its order can be read or not: who is told otherwise sends it again.
      const order = CustomerRepository.create().orderDetail(String(saved.order_id ?? form.order_id));
      const itemsOrder = await wait(
        order.then(
          ({ items }) => items ?? [],
          () => [],
        ),
      );
      return [createFormReturnRefund.success({ returnForm: { ...saved, itemsOrder } })];
    },
    { policy: "drop-while-busy" },
  ),
  reOrderEpic: flow(putReOrder, repository.reOrder, {
    queue: "cart",
    followUps: [getCart, getCartTotals],
  }),
  getOrderReturnListingEpic: listFlow(
    getReturnOrderListing,
    async ({ currentPage, pageSize, queryOrder }) => {
      const page = await repository.getReturnOrderListing(currentPage, pageSize, queryOrder);
      return { ...page, items: page.items?.map(withProducts) };
    },
    { policy: "latest-choice" },
  ),
  getReturnsGroupStatusEpic: flow(getReturnsGroupStatus, repository.getRmaReturnsGroupStatus, {
    policy: "drop-while-busy",
  }),
};

function withProducts(order: ReturnOrder): ReturnOrder {
  return { ...order, items: order.items?.map((item) => ({ ...item, product: item.extension_attributes?.product })) };
}
