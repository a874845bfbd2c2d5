import { stores as allStores, getPickupTime } from "../content/stores.ts";
import {
  type Handler,
  type HandlerRequest,
  type Handlers,
  RequestError,
  toJsonObject,
  toNumber,
  toText,
} from "../handler.ts";
import { deductUsedPoints } from "../members/points.ts";
import { findOrderById, placeOrder, setOrderStatus } from "../orders/orders.ts";
import type { ProviderName } from "../payProviders.ts";
import type { JsonObject } from "../records.ts";
import { checkQuantity, getCart } from "./carts.ts";
import { getCheckoutInstallmentPlans, paymentMethods, zeroTotalMethod } from "./payments.ts";
import { buildCheckoutTotals, isPickup } from "./totals.ts";

const openStores = allStores.filter(({ enabled }) => enabled);

/** Before the shopper has given an address, the request has no shipping method, and the cart's own one counts. */
const getTotals: Handler = (request) => {
  const cart = getCart(request);
  cart.shippingMethod =
    toText(toJsonObject(request.body.addressInformation).shipping_method_code) || cart.shippingMethod;
  return buildCheckoutTotals(cart, request.member);
};

const updateShippingInformation: Handler = (request) => {
  const cart = getCart(request);
  cart.address = toJsonObject(toJsonObject(request.body.addressInformation).shipping_address);
  const sums = getTotals(request);
  // The courier collects the cash, so orders that are collected in a store can't be paid this way.
  const usable = paymentMethods.filter(({ code }) => code !== "cashondelivery" || !isPickup(cart.shippingMethod));
  return { totals: sums, payment_methods: usable.map((method) => ({ ...method, status: true })) };
};

const getShippingMethods: Handler = () => [
  {
    carrier_code: "kelvanti_shipping",
    method_code: "kelvanti_shipping",
    carrier_title: "Pengiriman Langsung",
    available: true,
  },
  ...openStores.map(({ source_code }) => ({
    carrier_code: "clickncollect",
    method_code: `clickncollect_${source_code}`,
    carrier_title: "Click & Collect",
    available: true,
  })),
];

const getPickupStores: Handler = () =>
  openStores.map(({ extension_attributes: _details, enabled: _enabled, ...store }, index) => ({
    ...store,
    region_id: String(index + 1),
    country_id: "ID",
    fax: "",
    contact_name: store.name,
    district_id: String(index + 100),
    city_id: String(index + 10),
    // The application shows this as the time from which an order can be collected.
    description: getPickupTime(store.region),
  }));

/** This request never carries a customer token, so the cart is found by the id in the body. */
function selectPaymentMethod(request: HandlerRequest) {
  const id = toText(request.body.cart_id);
  const cart = request.shop.carts.find((one) => one.guestCartId === id || String(one.id) === id);
  if (!cart) throw new RequestError(404, "Current customer does not have an active cart.");
  cart.paymentMethod = toJsonObject(request.body.method);
  return true;
}

function saveCard({ shop, member }: HandlerRequest, data: JsonObject) {
  if (!member || !data.is_active_payment_token_enabler) return;
  const id = shop.nextId();
  const [year, month] = [toText(data.cc_exp_year), toText(data.cc_exp_month).padStart(2, "0")];
  member.cards.push({
    entity_id: id,
    public_hash: `card-${id}`,
    gateway_token: toText(data.cc_token),
    is_active: true,
    token_details: JSON.stringify({
      type: toText(data.cc_type),
      maskedCC: toText(data.cc_number_last4),
      expirationDate: `${year}-${month}-28 00:00:00`,
    }),
  });
}

const placeCartOrder: Handler = (request) => {
  const cart = getCart(request);
  const method = toJsonObject(request.body.paymentMethod);
  if (cart.items.length === 0) throw new RequestError(400, "Keranjang masih kosong.");
  if (!paymentMethods.some(({ code }) => code === method.method))
    throw new RequestError(400, "Pilih metode pembayaran.");
  if (method.method === zeroTotalMethod && buildCheckoutTotals(cart, request.member).grand_total > 0) {
    throw new RequestError(400, "Pilih metode pembayaran.");
  }
  cart.items.forEach(checkQuantity);
  const billing = toJsonObject(request.body.billingAddress);
  if (Object.keys(cart.address).length === 0) cart.address = billing;
  const order = placeOrder(request.shop, {
    cart,
    paymentMethod: method,
    member: request.member,
    email: toText(request.body.email) || toText(billing.email),
  });
  saveCard(request, toJsonObject(method.additional_data));
  deductUsedPoints(request.shop, order);
  request.shop.carts = request.shop.carts.filter((other) => other !== cart);
  return order.entity_id;
};

const getPaymentPageUrl = ({ origin, appBaseUrl, params }: HandlerRequest, provider: ProviderName) =>
  `${origin}/pay/${provider}?${new URLSearchParams({ order: params.orderId ?? "", app: appBaseUrl })}`;

export const checkoutHandlers = {
  CalculateMineTotalsInformation: getTotals,
  CalculateGuestTotalsInformation: getTotals,
  UpdateMineShippingInformation: updateShippingInformation,
  UpdateGuestShippingInformation: updateShippingInformation,
  EstimateMineShippingMethods: getShippingMethods,
  EstimateGuestShippingMethods: getShippingMethods,
  GetMinePickupStores: getPickupStores,
  GetGuestPickupStores: getPickupStores,
  UpdateClickConnectShippingMethod: () => true,
  UpdateMineBillingAddress: () => true,
  UpdateGuestBillingAddress: () => true,

  GetMinePaymentMethods: () => paymentMethods,
  GetGuestPaymentMethods: () => paymentMethods,
  SetMinePaymentInformation: selectPaymentMethod,
  SetGuestPaymentInformation: selectPaymentMethod,
  GetMineSavedPaymentMethod: (request) => getCart(request).paymentMethod,
  GetGuestSavedPaymentMethod: (request) => getCart(request).paymentMethod,
  getKredivoPaymentOptions: (request) =>
    getCheckoutInstallmentPlans(request.member && buildCheckoutTotals(getCart(request), request.member).grand_total),

  PlaceOrderMine: placeCartOrder,
  PlaceOrderGuest: placeCartOrder,
  GetPaymentInfo: (request) => {
    const order = findOrderById(request.shop, toNumber(request.params.orderId));
    const debit = order?.payment.method === "midtrans_direct_debit";
    return { is_show3ds: !debit, redirect_url: getPaymentPageUrl(request, debit ? "klikpay" : "3ds") };
  },
  GetKredivoInfo: (request) => getPaymentPageUrl(request, "kredivo"),
  GetShopeePayUrl: (request) => getPaymentPageUrl(request, "shopeepay"),
  GetAtomeUrl: (request) => getPaymentPageUrl(request, "atome"),
  GetGoPayUrl: (request) => ({ status: true, response: getPaymentPageUrl(request, "gopay"), message: "" }),
  CheckOvoOrderStatus: ({ origin, query }) => ({
    status: true,
    web_view_url: `${origin}/pay/ovo?order=${toText(query.orderId)}&callback=${encodeURIComponent(toText(query.callbackUrl))}`,
  }),
  SendOvoNotification: ({ shop, body }) => {
    const order = findOrderById(shop, toNumber(body.orderId));
    if (!order || !toText(body.authCode)) return { status: false, message: "Pembayaran OVO dibatalkan." };
    if (order.status === "pending_payment") setOrderStatus(order, "processing");
    return { status: true, message: "" };
  },
} satisfies Handlers;
