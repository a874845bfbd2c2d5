import { toAttribute, toFlatProductRecord } from "../catalog/productRecord.ts";
import { findProductById, getProductBySku, isSoldOut } from "../catalog/products.ts";
import {
  type HandlerRequest,
  type Handlers,
  isJsonObject,
  RequestError,
  requireMember,
  toJsonObject,
  toNumber,
  toText,
} from "../handler.ts";
import type { Member, Shop } from "../records.ts";
import { formatInJakartaTime } from "../time.ts";
import { getDefaultAddressIds, requireValidAddresses, toSavedAddress } from "./addresses.ts";
import { toInternationalPhoneNumber } from "./credentials.ts";
import { splitFullName } from "./members.ts";
import { applyPointChange, getAmountSpent } from "./points.ts";
import { rejectTakenContacts } from "./signIn.ts";

const diamondCardSpending = 5_000_000;
const exchangedPoints = 1000;
const maxViewedProducts = 20;

function toProfileRecord(shop: Shop, member: Member) {
  const { id, email, firstname, lastname, gender, dob, addresses, phone, phonePrefix, points } = member;
  const spent = Math.min(diamondCardSpending, getAmountSpent(shop, member));
  return {
    id,
    store_id: 1,
    website_id: 1,
    group_id: 1,
    email,
    firstname,
    lastname,
    gender,
    // The back end leaves out a missing date of birth.
    dob: dob || undefined,
    addresses,
    ...getDefaultAddressIds(addresses),
    extension_attributes: { is_subscribed: member.isSubscribed, point_exchange_available: true },
    custom_attributes: [
      toAttribute("phone_number", phone),
      toAttribute("phone_number_prefix", phonePrefix),
      toAttribute("phone_number_full", `+${toInternationalPhoneNumber(phone, phonePrefix)}`),
      toAttribute("card_number", `10002000${String(id).padStart(8, "0")}`),
      toAttribute("balance_point", points),
      toAttribute("trader_ranking", spent < diamondCardSpending ? "Red Card" : "Diamond Card"),
      toAttribute("spend_limit", diamondCardSpending),
      toAttribute("spend_amount", spent),
      toAttribute("spend_percentage", Math.round((spent / diamondCardSpending) * 100)),
      toAttribute("show_exchange_button", 1),
    ],
  };
}

/**
 * Saves only the name, the addresses and the newsletter subscription, although the request contains the whole profile.
 */
function saveProfile(request: HandlerRequest) {
  const member = requireMember(request);
  const profile = toJsonObject(request.body.customer);
  const addresses = Array.isArray(profile.addresses) ? profile.addresses.filter(isJsonObject) : undefined;
  if (addresses) requireValidAddresses(profile, addresses);
  member.firstname = toText(profile.firstname) || member.firstname;
  member.lastname = toText(profile.lastname) || member.lastname;
  member.isSubscribed = toJsonObject(profile.extension_attributes).is_subscribed === true;
  if (addresses) {
    member.addresses = addresses.map((address) =>
      toSavedAddress(address, toNumber(address.id) || request.shop.nextId(), member.id),
    );
  }
  return toProfileRecord(request.shop, member);
}

export const memberHandlers = {
  GetCustomerMe: (request) =>
    request.method === "PUT" ? saveProfile(request) : toProfileRecord(request.shop, requireMember(request)),
  UpdateTavoProfile: (request) => {
    const member = requireMember(request);
    const profile = toJsonObject(request.body.tavo_customer);
    if (profile.birth_date === "") throw new RequestError(400, "Format tanggal lahir tidak sesuai.");
    rejectTakenContacts(request, profile, member);
    const { firstname, lastname } = splitFullName(toText(profile.name));
    Object.assign(member, {
      firstname: firstname || member.firstname,
      lastname,
      email: toText(profile.email_address).toLowerCase() || member.email,
      phone: toText(profile.mobile_number) || member.phone,
      phonePrefix: toText(profile.mobile_country_code) || member.phonePrefix,
      gender: toNumber(profile.gender_id) || member.gender,
      dob: toText(profile.birth_date) || member.dob,
    });
    return { outcome_code: 0, outcome_message: "Profil berhasil diperbarui." };
  },
  DeleteAccount: (request) => {
    const member = requireMember(request);
    const { shop } = request;
    shop.members = shop.members.filter((other) => other !== member);
    shop.carts = shop.carts.filter(({ memberId }) => memberId !== member.id);
    return true;
  },

  getLoyaltyPoint: (request) => {
    const { pointChanges } = requireMember(request);
    return pointChanges.map(({ points, time }, index) => ({
      transaction_id: pointChanges.length - index,
      // The loyalty programme sends Western Indonesian Time, although most of the back end sends UTC.
      transaction_date: formatInJakartaTime(time),
      loyalty_value: points,
    }));
  },
  ExchangePoint: (request) => {
    const member = requireMember(request);
    if (member.points < exchangedPoints) return { status: "FAIL", message: "Poin kamu belum cukup." };
    applyPointChange(member, -exchangedPoints);
    return { status: "SUCCESS", message: "Poin berhasil ditukar.", transaction_id: request.shop.nextId() };
  },

  getNotification: (request) => {
    const items = requireMember(request).notifications;
    return { items, total_count: items.length };
  },
  markReadNotificationId: (request) => {
    const { notificationId } = request.params;
    const notification = requireMember(request).notifications.find(({ id }) => id === notificationId);
    if (notification) notification.status = 1;
    return true;
  },
  markReadAllNotification: (request) => {
    for (const notification of requireMember(request).notifications) notification.status = 1;
    return true;
  },

  GetWishlistItems: (request) => {
    const { wishlist } = requireMember(request);
    if (wishlist.length === 0) throw new RequestError(404, "Customer does not yet have a wishlist");
    return wishlist.map(({ wishlist_item_id, product_id }) => ({
      wishlist_item_id: String(wishlist_item_id),
      product_id: String(product_id),
    }));
  },
  AddToWishlist: (request) => {
    const member = requireMember(request);
    const product = getProductBySku(request.params.sku ?? "");
    if (isSoldOut(product)) throw new RequestError(400, "Cannot add product without stock to wishlist.");
    if (!member.wishlist.some(({ product_id }) => product_id === product.id)) {
      member.wishlist.unshift({ wishlist_item_id: request.shop.nextId(), product_id: product.id });
    }
    return true;
  },
  DeleteItemWishlist: (request) => {
    const member = requireMember(request);
    const ids = toText(request.body.items).split(",").map(Number);
    member.wishlist = member.wishlist.filter(({ wishlist_item_id }) => !ids.includes(wishlist_item_id));
    return true;
  },

  setRecentViewProducts: ({ member, query }) => {
    if (!member) return true;
    const productId = toNumber(query.productId);
    const otherIds = member.viewedProductIds.filter((id) => id !== productId);
    member.viewedProductIds = [productId, ...otherIds].slice(0, maxViewedProducts);
    return true;
  },
  getRecentProductsData: ({ member }) => {
    const viewedProducts = (member?.viewedProductIds ?? [])
      .map(findProductById)
      .filter((product) => product !== undefined);
    return { recently_products: viewedProducts.map(toFlatProductRecord) };
  },

  GetCardStoreItems: (request) => requireMember(request).cards,
  DeleteItemCardStore: (request) => {
    const card = requireMember(request).cards.find(({ public_hash }) => public_hash === request.params.publicHash);
    if (card) card.is_active = false;
    return true;
  },
} satisfies Handlers;
