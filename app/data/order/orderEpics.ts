import { PageSize } from "../../config/queryConstants";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { ReturnRecord } from "../../domain/order/orderRecords";
import type { ReturnForm } from "../../domain/order/returnForm";
import { isUnanswered } from "../../gateway/isUnanswered";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { getCart, getCartTotals } from "../../state/cart";
import {
  createFormReturnRefund,
  getQuantityRefundProduct,
  getReturnOrderListing,
  getReturnsGroupStatus,
  putReOrder,
} from "../../state/order";
import { addSurely } from "../cart/addSurely";
import { CustomerRepository } from "../customer/CustomerRepository";
import { flow, listFlow, specialFlow } from "../flow";
import { OrderRepository } from "./OrderRepository";

const repository = OrderRepository.create();

export const orderEpics = {
  /** The order's lines name the products on the page that confirms the return. */
  createFormReturnRefundEpic: specialFlow(
    createFormReturnRefund,
    async ({ form, email, available }, { wait }) => {
      const saved = await wait(
        repository.createFormReturnRefund(form).catch((error: APIError) => findSaved(error, form, available)),
      );
      // The return stands, whether its order can be read or not: who is told otherwise sends it again.
      const isOwn = CustomerHelper.isSignedIn() && Boolean(form.customer_id);
      const id = String(saved.order_id ?? form.order_id);
      const order = CustomerRepository.create().orderDetail(id, isOwn ? "" : email);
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
  getQuantityRefundProductEpic: flow(getQuantityRefundProduct, repository.getQuantityRefundProduct),
  reOrderEpic: specialFlow(
    putReOrder,
    async (orderId, task) => {
      const added = await addSurely(() => repository.reOrder(orderId), task);
      return [putReOrder.success(added), getCart(), getCartTotals()];
    },
    { queue: "cart" },
  ),
  getOrderReturnListingEpic: listFlow(getReturnOrderListing, async ({ currentPage, pageSize, queryOrder }) => {
    const page = await repository.getReturnOrderListing(currentPage, pageSize, queryOrder);
    return { ...page, items: page.items?.map(withProducts) };
  }),
  getReturnsGroupStatusEpic: flow(getReturnsGroupStatus, repository.getRmaReturnsGroupStatus, {
    policy: "drop-while-busy",
  }),
};

function withProducts(order: ReturnRecord): ReturnRecord {
  return { ...order, items: order.items?.map((item) => ({ ...item, product: item.extension_attributes?.product })) };
}

/**
 * When nobody answered, the return may have been saved all the same: then less of its first product is left to send
 * back. Guests can't read their returns, so theirs has no number.
 */
async function findSaved(error: APIError, form: ReturnForm, available?: number): Promise<Partial<ReturnRecord>> {
  const [first] = form.items;
  if (!isUnanswered(error) || !first || available === undefined) throw error;
  const left = await repository.getQuantityRefundProduct(first.order_item_id).catch(() => available);
  if (left >= available) throw error;
  const own = { customer_id: Number(CustomerHelper.userId()) };
  const returns = CustomerHelper.isSignedIn()
    ? await repository.getReturnOrderListing(1, PageSize.Default, own).catch(() => undefined)
    : undefined;
  const asked = form.items.map((item) => ({ ...item, qty_requested: item.qty_requested ?? 0 }));
  return returns?.items?.find(({ order_id }) => order_id === form.order_id) ?? { items: asked };
}
