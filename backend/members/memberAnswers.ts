import { randomBytes } from "node:crypto";
import {
  type Answers,
  type Call,
  type Fields,
  fieldsOf,
  isFields,
  numberOf,
  Refusal,
  signedIn,
  textOf,
} from "../answer.ts";
import { backEndTime, productRecord } from "../catalog/productRecord.ts";
import { productById, productBySku } from "../catalog/products.ts";
import type { AddressRecord } from "./addresses.ts";
import { type Member, newMember } from "./members.ts";

/** Every one-time password is this one. */
const otp = "1234";

function newToken({ shop }: Call, member: Member) {
  const token = randomBytes(16).toString("hex");
  shop.tokens.set(token, member.id);
  return token;
}

const digits = (text: string) => text.replace(/\D/g, "").replace(/^(62|0)/, "");

const findMember = ({ shop }: Call, name: string) =>
  shop.members.find(
    ({ email, phone }) =>
      email === name.trim().toLowerCase() || (digits(phone) === digits(name) && digits(name) !== ""),
  );

function checkOtp(code: unknown) {
  if (textOf(code) !== otp) throw new Refusal(400, "Kode OTP yang kamu masukkan salah.");
}

const attribute = (attribute_code: string, value: unknown) => ({ attribute_code, value: String(value) });

function profile(member: Member) {
  const { id, email, firstname, lastname, gender, dob, addresses, extra } = member;
  return {
    ...extra,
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
    custom_attributes: [
      attribute("phone_number", member.phone),
      attribute("phone_number_prefix", "+62"),
      attribute("card_number", `10002000${String(member.id).padStart(8, "0")}`),
      attribute("balance_point", member.points),
      attribute("trader_ranking", member.points > 10_000 ? "Diamond Card" : "Red Card"),
      attribute("spend_limit", 5_000_000),
      attribute("spend_amount", 3_250_000),
    ],
  };
}

function saveProfile(call: Call) {
  const member = signedIn(call);
  const sent = fieldsOf(call.body.customer);
  member.firstname = textOf(sent.firstname) || member.firstname;
  member.lastname = textOf(sent.lastname) || member.lastname;
  if (Array.isArray(sent.addresses)) {
    member.addresses = sent.addresses.filter(isFields).map(
      (address): AddressRecord => ({
        ...address,
        id: numberOf(address.id) || call.shop.nextId(),
        customer_id: member.id,
      }),
    );
  }
  return profile(member);
}

function register(call: Call, sent: Fields) {
  const email = textOf(sent.email_address ?? sent.email).toLowerCase();
  if (findMember(call, email)) throw new Refusal(400, "Email sudah terdaftar. Silakan masuk.");
  const [firstname = "Pelanggan", ...rest] = textOf(sent.name ?? sent.firstname).split(" ");
  const member = newMember(call.shop.nextId(), email, textOf(sent.password), firstname, rest.join(" ") || "-");
  member.phone = textOf(sent.mobile_number) || member.phone;
  member.gender = numberOf(sent.gender_id) || 1;
  member.dob = textOf(sent.birth_date);
  call.shop.members.push(member);
  return member;
}

const otpSent = () => ({
  outcomeCode: 0,
  outcomeMessage: "OTP terkirim",
  outcome_code: 0,
  outcome_message: "OTP terkirim",
});

function socialMember(call: Call) {
  const known = findMember(call, `${textOf(call.body.accessToken)}@contoh.id`);
  if (!known) throw new Refusal(404, "Account does not exist");
  return known;
}

const countryRows = [
  ["Indonesia", "+62", "ID"],
  ["Malaysia", "+60", "MY"],
  ["Singapore", "+65", "SG"],
  ["Australia", "+61", "AU"],
  ["Jepang", "+81", "JP"],
  ["Thailand", "+66", "TH"],
  ["Philippines", "+63", "PH"],
];

export const memberAnswers = {
  PostLoginCustomer: (call) => {
    const member = findMember(call, textOf(call.body.username));
    if (!member || member.password !== textOf(call.body.password)) {
      throw new Refusal(401, "Email, nomor telepon atau kata sandi salah.");
    }
    return { token: newToken(call, member), message: "" };
  },
  GetCustomerMe: (call) => (call.method === "PUT" ? saveProfile(call) : profile(signedIn(call))),
  CreateCustomer: (call) => profile(register(call, { ...fieldsOf(call.body.customer), password: call.body.password })),

  RegisterTavoCustomer: (call) => {
    const sent = fieldsOf(call.body.tavo_customer);
    const email = textOf(sent.email_address);
    if (findMember(call, email) || findMember(call, textOf(sent.mobile_number))) {
      throw new Refusal(400, "Email atau nomor telepon sudah terdaftar.");
    }
    return { outcome_code: 0, outcome_message: "OTP terkirim" };
  },
  ActivateTavoCustomer: (call) => {
    checkOtp(fieldsOf(call.body.activation_request).activation_code);
    return profile(register(call, fieldsOf(call.body.tavo_customer)));
  },
  UpdateTavoProfile: (call) => {
    const member = signedIn(call);
    const sent = fieldsOf(call.body.tavo_customer);
    const [firstname, ...rest] = textOf(sent.name).split(" ");
    member.firstname = firstname || member.firstname;
    member.lastname = rest.join(" ") || member.lastname;
    member.email = textOf(sent.email_address).toLowerCase() || member.email;
    member.phone = textOf(sent.mobile_number) || member.phone;
    member.gender = numberOf(sent.gender_id) || member.gender;
    member.dob = textOf(sent.birth_date) || member.dob;
    return { outcome_code: 0, outcome_message: "Profil berhasil diperbarui" };
  },
  ChangeTavoPassword: (call) => {
    const member = signedIn(call);
    const sent = fieldsOf(call.body.tavo_customer);
    if (textOf(sent.old_password) !== member.password) throw new Refusal(400, "Kata sandi lama salah.");
    member.password = textOf(sent.password);
    return { outcome_code: 0, outcome_message: "Kata sandi berhasil diubah" };
  },
  ResendTavoOtp: otpSent,
  RequestTavoOtp: otpSent,
  ValidateTavoOtp: ({ body }) => {
    checkOtp(fieldsOf(body.otp_request).otp_code);
    return otpSent();
  },
  RequestForgotPasswordTavoOtp: (call) => {
    if (!findMember(call, textOf(call.body.identity))) throw new Refusal(404, "Nomor telepon belum terdaftar.");
    return otpSent();
  },
  RequestNewPasswordTavoOtp: (call) => {
    const sent = fieldsOf(call.body.newPassword);
    checkOtp(sent.otpCode);
    const member = findMember(call, textOf(sent.mobileNumber));
    if (!member) throw new Refusal(404, "Nomor telepon belum terdaftar.");
    member.password = textOf(sent.password);
    return { outcome_code: 0, outcome_message: "Kata sandi berhasil diubah" };
  },
  SendOTP: () => ({ otp }),
  ValidateOTP: ({ body }) => {
    checkOtp(body.otp);
    return { resetToken: "contohtokenuntukgantisandi001" };
  },
  ResetPassword: () => true,
  GetOtpCountDownConfig: () => [{ value: 30 }, { value: 60 }],
  CountryCode: () => countryRows.map(([name, dial_code, code]) => ({ name, dial_code, code, value: code })),

  LoginSocial: (call) => ({ token: newToken(call, socialMember(call)) }),
  SocialLoginCustomer: (call) => newToken(call, socialMember(call)),
  MapSocial: (call) => newToken(call, socialMember(call)),
  RegisterSocialCustomer: () => otpSent(),
  ActivateSocial: (call) => {
    checkOtp(fieldsOf(call.body.activation_request).activation_code);
    const email = `${textOf(call.body.accessToken)}@contoh.id`;
    return newToken(call, findMember(call, email) ?? register(call, { email, name: "Pelanggan Baru" }));
  },
  DeleteAccount: (call) => {
    const member = signedIn(call);
    call.shop.members = call.shop.members.filter((other) => other !== member);
    return true;
  },

  getLoyaltyPoint: (call) => {
    const { points } = signedIn(call);
    const changes = [points - 800, 1500, -1000, 300];
    return changes.map((loyalty_value, place) => ({
      transaction_id: 700 + place,
      transaction_date: backEndTime(Date.now() - place * 12 * 86_400_000),
      loyalty_value,
    }));
  },
  ExchangePoint: (call) => {
    const member = signedIn(call);
    if (member.points < 1000) return { status: "FAIL", message: "Poin kamu belum cukup." };
    member.points -= 1000;
    return { status: "OK", transaction_id: `X${call.shop.nextId()}` };
  },

  getNotification: (call) => ({ items: signedIn(call).messages, total_count: signedIn(call).messages.length }),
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
    if (!product) throw new Refusal(404, "Produk yang diminta tidak ada.");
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
