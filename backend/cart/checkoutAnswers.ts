import { type Answer, type Answers, type Call, fieldsOf, numberOf, Refusal, textOf } from "../answer.ts";
import { stores as allStores, pickupTime } from "../content/stores.ts";
import { takePoints } from "../members/points.ts";
import { orderById, placeOrder as place, setStatus } from "../orders/orders.ts";
import type { ProviderName } from "../payProviders.ts";
import type { Fields } from "../records.ts";
import { cartOf, checkQuantity } from "./carts.ts";
import { checkoutPlans, paymentMethods, zeroTotalMethod } from "./payments.ts";
import { checkoutTotals, isPickup } from "./totals.ts";

const stores = allStores.filter(({ enabled }) => enabled);

/** Before an address is chosen, a guest's request carries an empty one. */
const totals: Answer = (call) => {
  const cart = cartOf(call);
  cart.shippingMethod = textOf(fieldsOf(call.body.addressInformation).shipping_method_code) || cart.shippingMethod;
  return checkoutTotals(cart, call.member);
};

const deliver: Answer = (call) => {
  const cart = cartOf(call);
  cart.address = fieldsOf(fieldsOf(call.body.addressInformation).shipping_address);
  const sums = totals(call);
  // Nobody is at the door of an order that waits in a store.
  const usable = paymentMethods.filter(({ code }) => code !== "cashondelivery" || !isPickup(cart.shippingMethod));
  return { totals: sums, payment_methods: usable.map((method) => ({ ...method, status: true })) };
};

const shippingMethods: Answer = () => [
  {
    carrier_code: "kelvanti_shipping",
    method_code: "kelvanti_shipping",
    carrier_title: "Pengiriman Langsung",
    available: true,
  },
  ...stores.map(({ source_code }) => ({
    carrier_code: "clickncollect",
    method_code: `clickncollect_${source_code}`,
    carrier_title: "Click & Collect",
    available: true,
  })),
];

const pickupStores: Answer = () =>
  stores.map(({ extension_attributes: _details, enabled: _enabled, ...store }, place) => ({
    ...store,
    region_id: String(place + 1),
    country_id: "ID",
    fax: "",
    contact_name: store.name,
    district_id: String(place + 100),
    city_id: String(place + 10),
    /** From when an order waits there the next day. */
    description: pickupTime(store.region),
  }));

/** The write names its cart in the body and comes with the application's own token, a member's cart too. */
function chooseMethod(call: Call) {
  const id = textOf(call.body.cart_id);
  const cart = call.shop.carts.find((one) => one.guestId === id || String(one.id) === id);
  if (!cart) throw new Refusal(404, "Current customer does not have an active cart.");
  cart.method = fieldsOf(call.body.method);
  return true;
}

function saveCard({ shop, member }: Call, data: Fields) {
  if (!member || !data.is_active_payment_token_enabler) return;
  const id = shop.nextId();
  const [year, month] = [textOf(data.cc_exp_year), textOf(data.cc_exp_month).padStart(2, "0")];
  member.cards.push({
    entity_id: id,
    public_hash: `card-${id}`,
    gateway_token: textOf(data.cc_token),
    is_active: true,
    token_details: JSON.stringify({
      type: textOf(data.cc_type),
      maskedCC: textOf(data.cc_number_last4),
      expirationDate: `${year}-${month}-28 00:00:00`,
    }),
  });
}

const placeOrder: Answer = (call) => {
  const cart = cartOf(call);
  const method = fieldsOf(call.body.paymentMethod);
  if (cart.lines.length === 0) throw new Refusal(400, "Keranjang masih kosong.");
  if (!paymentMethods.some(({ code }) => code === method.method)) throw new Refusal(400, "Pilih metode pembayaran.");
  if (method.method === zeroTotalMethod && checkoutTotals(cart, call.member).grand_total > 0) {
    throw new Refusal(400, "Pilih metode pembayaran.");
  }
  cart.lines.forEach(checkQuantity);
  const billing = fieldsOf(call.body.billingAddress);
  if (Object.keys(cart.address).length === 0) cart.address = billing;
  const order = place(call.shop, {
    cart,
    method,
    member: call.member,
    email: textOf(call.body.email) || textOf(billing.email),
  });
  saveCard(call, fieldsOf(method.additional_data));
  takePoints(call.shop, order);
  call.shop.carts = call.shop.carts.filter((other) => other !== cart);
  return order.entity_id;
};

const payPage = ({ origin, appLink, params }: Call, provider: ProviderName) =>
  `${origin}/pay/${provider}?${new URLSearchParams({ order: params.orderId ?? "", app: appLink })}`;

export const checkoutAnswers = {
  CalculateMineTotalsInformation: totals,
  CalculateGuestTotalsInformation: totals,
  UpdateMineShippingInformation: deliver,
  UpdateGuestShippingInformation: deliver,
  EstimateMineShippingMethods: shippingMethods,
  EstimateGuestShippingMethods: shippingMethods,
  GetMinePickupStores: pickupStores,
  GetGuestPickupStores: pickupStores,
  UpdateClickConnectShippingMethod: () => true,
  UpdateMineBillingAddress: () => true,
  UpdateGuestBillingAddress: () => true,

  GetMinePaymentMethods: () => paymentMethods,
  GetGuestPaymentMethods: () => paymentMethods,
  SetMinePaymentInformation: chooseMethod,
  SetGuestPaymentInformation: chooseMethod,
  GetMineSavedPaymentMethod: (call) => cartOf(call).method,
  GetGuestSavedPaymentMethod: (call) => cartOf(call).method,
  getKredivoPaymentOptions: (call) =>
    checkoutPlans(call.member && checkoutTotals(cartOf(call), call.member).grand_total),

  PlaceOrderMine: placeOrder,
  PlaceOrderGuest: placeOrder,
  GetPaymentInfo: (call) => {
    const order = orderById(call.shop, numberOf(call.params.orderId));
    const debit = order?.payment.method === "midtrans_direct_debit";
    return { is_show3ds: !debit, redirect_url: payPage(call, debit ? "klikpay" : "3ds") };
  },
  GetKredivoInfo: (call) => payPage(call, "kredivo"),
  GetShopeePayUrl: (call) => payPage(call, "shopeepay"),
  GetAtomeUrl: (call) => payPage(call, "atome"),
  GetGoPayUrl: (call) => ({ status: true, response: payPage(call, "gopay"), message: "" }),
  CheckOvoOrderStatus: ({ origin, query }) => ({
    status: true,
    web_view_url: `${origin}/pay/ovo?order=${textOf(query.orderId)}&callback=${encodeURIComponent(textOf(query.callbackUrl))}`,
  }),
  SendOvoNotification: ({ shop, body }) => {
    const order = orderById(shop, numberOf(body.orderId));
    if (!order || !textOf(body.authCode)) return { status: false, message: "Pembayaran OVO dibatalkan." };
    if (order.status === "pending_payment") setStatus(order, "processing");
    return { status: true, message: "" };
  },
} satisfies Answers;
