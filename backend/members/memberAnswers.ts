// The signed-in member's profile, points, messages, wishlist and cards.

import { type Answers, type Call, fieldsOf, isFields, numberOf, Refusal, signedIn, textOf } from "../answer.ts";
import { productRecord } from "../catalog/productRecord.ts";
import { productById, productBySku } from "../catalog/products.ts";
import { localTime } from "../orders/shipments.ts";
import type { Member, Shop } from "../records.ts";
import { storedAddress } from "./addresses.ts";
import { changePoints, spentBy } from "./points.ts";
import { refuseTaken } from "./signIn.ts";

const attribute = (attribute_code: string, value: string | number) => ({ attribute_code, value: String(value) });

const diamondSpending = 5_000_000;

function profile(shop: Shop, member: Member) {
  const { id, email, firstname, lastname, gender, dob, addresses, phone, phonePrefix, points } = member;
  const spent = Math.min(diamondSpending, spentBy(shop, member));
  return {
    id,
    store_id: 1,
    website_id: 1,
    group_id: 1,
    email,
    firstname,
    lastname,
    gender,
    dob,
    addresses,
    extension_attributes: { is_subscribed: member.isSubscribed, point_exchange_available: true },
    custom_attributes: [
      attribute("phone_number", phone),
      attribute("phone_number_prefix", phonePrefix),
      attribute("phone_number_full", `${phonePrefix}${phone.replace(/^0/, "")}`),
      attribute("card_number", `10002000${String(id).padStart(8, "0")}`),
      attribute("balance_point", points),
      attribute("trader_ranking", spent < diamondSpending ? "Red Card" : "Diamond Card"),
      attribute("spend_limit", diamondSpending),
      attribute("spend_amount", spent),
      attribute("spend_percentage", Math.round((spent / diamondSpending) * 100)),
      attribute("show_exchange_button", 1),
    ],
  };
}

/** The application sends the whole record back; what it may change here are names, addresses and the newsletter. */
function saveProfile(call: Call) {
  const member = signedIn(call);
  const sent = fieldsOf(call.body.customer);
  member.firstname = textOf(sent.firstname) || member.firstname;
  member.lastname = textOf(sent.lastname) || member.lastname;
  member.isSubscribed = fieldsOf(sent.extension_attributes).is_subscribed === true;
  if (Array.isArray(sent.addresses)) {
    member.addresses = sent.addresses
      .filter(isFields)
      .map((address) => storedAddress(address, numberOf(address.id) || call.shop.nextId(), member.id));
  }
  return profile(call.shop, member);
}

export const memberAnswers = {
  GetCustomerMe: (call) => (call.method === "PUT" ? saveProfile(call) : profile(call.shop, signedIn(call))),
  UpdateTavoProfile: (call) => {
    const member = signedIn(call);
    const sent = fieldsOf(call.body.tavo_customer);
    refuseTaken(call, sent, member);
    const [firstname, ...rest] = textOf(sent.name).trim().split(" ");
    Object.assign(member, {
      firstname: firstname || member.firstname,
      lastname: rest.join(" "),
      email: textOf(sent.email_address).toLowerCase() || member.email,
      phone: textOf(sent.mobile_number) || member.phone,
      phonePrefix: textOf(sent.mobile_country_code) || member.phonePrefix,
      gender: numberOf(sent.gender_id) || member.gender,
      dob: textOf(sent.birth_date) || member.dob,
    });
    return { outcome_code: 0, outcome_message: "Profil berhasil diperbarui." };
  },
  DeleteAccount: (call) => {
    const member = signedIn(call);
    const { shop } = call;
    shop.members = shop.members.filter((other) => other !== member);
    shop.carts = shop.carts.filter(({ memberId }) => memberId !== member.id);
    return true;
  },

  getLoyaltyPoint: (call) => {
    const { pointChanges } = signedIn(call);
    return pointChanges.map(({ points, time }, place) => ({
      transaction_id: pointChanges.length - place,
      // Unlike the rest of the back end, the loyalty programme tells Indonesian time.
      transaction_date: localTime(time),
      loyalty_value: points,
    }));
  },
  ExchangePoint: (call) => {
    const member = signedIn(call);
    if (member.points < 1000) return { status: "FAIL", message: "Poin kamu belum cukup." };
    changePoints(member, -1000);
    return { status: "SUCCESS", message: "Poin berhasil ditukar.", transaction_id: call.shop.nextId() };
  },

  getNotification: (call) => {
    const items = signedIn(call).messages;
    return { items, total_count: items.length };
  },
  markReadNotificationId: (call) => {
    const message = signedIn(call).messages.find(({ id }) => id === numberOf(call.params.notificationId));
    if (message) message.status = 1;
    return true;
  },
  markReadAllNotification: (call) => {
    for (const message of signedIn(call).messages) message.status = 1;
    return true;
  },

  GetWishlistItems: (call) =>
    signedIn(call).wishlist.map(({ wishlist_item_id, product_id }) => ({
      wishlist_item_id: String(wishlist_item_id),
      product_id: String(product_id),
    })),
  AddToWishlist: (call) => {
    const member = signedIn(call);
    const product = productBySku(call.params.sku ?? "");
    if (!product) throw new Refusal(404, "Produk ini sudah tidak tersedia.");
    if (!member.wishlist.some(({ product_id }) => product_id === product.id)) {
      member.wishlist.unshift({ wishlist_item_id: call.shop.nextId(), product_id: product.id });
    }
    return true;
  },
  DeleteItemWishlist: (call) => {
    const member = signedIn(call);
    const ids = textOf(call.body.items).split(",").map(Number);
    member.wishlist = member.wishlist.filter(({ wishlist_item_id }) => !ids.includes(wishlist_item_id));
    return true;
  },

  setRecentViewProducts: ({ member, query }) => {
    const id = numberOf(query.productId);
    if (member) member.seen = [id, ...member.seen.filter((other) => other !== id)].slice(0, 20);
    return true;
  },
  getRecentProductsData: ({ member }) => {
    const seen = (member?.seen ?? []).map(productById).filter((product) => product !== undefined);
    return { recently_products: seen.map(productRecord) };
  },

  GetCardStoreItems: (call) => signedIn(call).cards,
  DeleteItemCardStore: (call) => {
    const member = signedIn(call);
    member.cards = member.cards.filter(({ public_hash }) => public_hash !== call.params.publicHash);
    return true;
  },
} satisfies Answers;
