// Signing in, registering, one-time passwords and forgotten ones.

import { randomBytes } from "node:crypto";
import { type Answers, type Call, fieldsOf, numberOf, Refusal, signedIn, textOf } from "../answer.ts";
import { handOver } from "../orders/orders.ts";
import type { Fields, Member } from "../records.ts";
import { checkCode, checkPassword, dialled, findMember, otp, sendCode, takeCode, wrongCode } from "./codes.ts";
import { countries } from "./countries.ts";
import { newMember } from "./members.ts";

/**
 * Signs a member in. Guest orders with the member's e-mail address become the member's. A real back end must verify the
 * address first, because anyone can register with the address of somebody else.
 */
function newToken({ shop }: Call, member: Member) {
  const token = randomBytes(16).toString("hex");
  shop.tokens.set(token, member.id);
  handOver(shop, member);
  return token;
}

const numberIn = ({ mobile_number, mobile_country_code }: Fields) => dialled(mobile_number, mobile_country_code);

/** E-mail address and number each belong to one member. */
export function refuseTaken({ shop }: Call, sent: Fields, self?: Member) {
  const isTaken = (name: string) => {
    const owner = findMember(shop, name);
    return owner !== undefined && owner !== self;
  };
  const email = textOf(sent.email_address);
  if (email && isTaken(email)) throw new Refusal(400, "Email sudah terdaftar. Silakan gunakan email lain.");
  if (textOf(sent.mobile_number) && isTaken(numberIn(sent))) {
    throw new Refusal(400, "Nomor handphone sudah terdaftar. Silakan gunakan nomor lain.");
  }
}

function register(call: Call, sent: Fields): Member {
  refuseTaken(call, sent);
  checkPassword(sent.password);
  const [firstname, ...rest] = textOf(sent.name).trim().split(" ");
  const member = newMember({
    id: call.shop.nextId(),
    email: textOf(sent.email_address).toLowerCase(),
    password: textOf(sent.password),
    firstname: firstname || "Pelanggan",
    lastname: rest.join(" "),
    phone: textOf(sent.mobile_number),
    phonePrefix: textOf(sent.mobile_country_code) || "+62",
    gender: numberOf(sent.gender_id),
    dob: textOf(sent.birth_date),
  });
  call.shop.members.push(member);
  return member;
}

/** A network's token stands for the account that was linked to it, or whose e-mail address begins with it. */
function socialMember({ shop, body }: Call) {
  const account = textOf(body.accessToken);
  const member = shop.members.find(({ socials }) => socials.includes(account));
  const found = member ?? findMember(shop, `${account}@contoh.id`);
  if (!found) throw new Refusal(400, "Account does not exist");
  return found;
}

const sent = {
  outcomeCode: 0,
  outcomeMessage: "Kode OTP sudah dikirim.",
  outcome_code: 0,
  outcome_message: "Kode OTP sudah dikirim.",
};

const ownNumber = ({ phone, phonePrefix }: Member) => dialled(phone, phonePrefix);

const registerCustomer = (call: Call) => {
  const customer = fieldsOf(call.body.tavo_customer);
  if (!/^\S+@\S+\.\S+$/.test(textOf(customer.email_address))) throw new Refusal(400, "Format email tidak sesuai.");
  refuseTaken(call, customer);
  checkPassword(customer.password);
  const number = numberIn(customer);
  call.shop.registrations.set(number, customer);
  sendCode(call.shop, "registration", number);
  return sent;
};

export const signInAnswers = {
  PostLoginCustomer: (call) => {
    const member = findMember(call.shop, textOf(call.body.username));
    if (!member || member.password !== textOf(call.body.password)) {
      throw new Refusal(401, "Email, nomor handphone atau password salah.");
    }
    return { token: newToken(call, member), message: `Selamat datang, ${member.firstname}!` };
  },

  RegisterTavoCustomer: registerCustomer,
  ActivateTavoCustomer: (call) => {
    const request = fieldsOf(call.body.activation_request);
    const customer = fieldsOf(call.body.tavo_customer);
    refuseTaken(call, customer);
    checkCode(call.shop, "registration", numberIn(request), request.activation_code);
    return { id: register(call, customer).id };
  },
  CreateCustomer: (call) => {
    const { email, firstname, lastname } = fieldsOf(call.body.customer);
    const name = `${textOf(firstname)} ${textOf(lastname)}`;
    return { id: register(call, { email_address: email, name, password: call.body.password }).id };
  },
  ResendTavoOtp: ({ shop, body }) => {
    const number = numberIn(fieldsOf(body.otp_request));
    if (!shop.registrations.has(number)) throw new Refusal(400, "Nomor handphone belum terdaftar.");
    sendCode(shop, "registration", number);
    return sent;
  },
  RequestTavoOtp: ({ shop, body }) => {
    const request = fieldsOf(body.otp_request);
    if (!textOf(request.mobile_number)) throw new Refusal(400, "Nomor handphone belum diisi.");
    sendCode(shop, "profile", numberIn(request));
    return sent;
  },
  ValidateTavoOtp: ({ shop, body }) => {
    const request = fieldsOf(body.otp_request);
    checkCode(shop, "profile", numberIn(request), request.otp_code);
    return sent;
  },
  GetOtpCountDownConfig: () => [{ value: 30 }, { value: 60 }, { value: 120 }],
  CountryCode: () => countries,

  // These two tell a refusal in their answer.
  RequestForgotPasswordTavoOtp: ({ shop, body }) => {
    const member = findMember(shop, textOf(body.identity));
    if (!member) return { outcomeCode: 1, outcomeMessage: "Nomor handphone belum terdaftar." };
    sendCode(shop, "password", ownNumber(member));
    return sent;
  },
  RequestNewPasswordTavoOtp: ({ shop, body }) => {
    const { mobileNumber, otpCode, password } = fieldsOf(body.newPassword);
    const member = findMember(shop, textOf(mobileNumber));
    if (!member) return { outcome_code: -1, outcome_message: wrongCode };
    checkPassword(password);
    if (!takeCode(shop, "password", ownNumber(member), otpCode)) {
      return { outcome_code: -1, outcome_message: wrongCode };
    }
    member.password = textOf(password);
    return { outcome_code: 0, outcome_message: "Password berhasil diubah." };
  },
  ChangeTavoPassword: (call) => {
    const member = signedIn(call);
    const { old_password, password, password_confirmation = password } = fieldsOf(call.body.tavo_customer);
    if (textOf(old_password) !== member.password) throw new Refusal(400, "Password lama salah.");
    checkPassword(password);
    if (textOf(password) !== textOf(password_confirmation)) throw new Refusal(400, "Konfirmasi password tidak sama.");
    member.password = textOf(password);
    return { outcome_code: 0, outcome_message: "Password berhasil diubah." };
  },

  SendOTP: () => ({ otp }),
  ValidateOTP: ({ body }) => {
    if (textOf(body.otp) !== otp) throw new Refusal(400, wrongCode);
    return { resetToken: randomBytes(14).toString("hex") };
  },
  ResetPassword: () => true,

  LoginSocial: (call) => ({ token: newToken(call, socialMember(call)) }),
  SocialLoginCustomer: (call) => newToken(call, socialMember(call)),
  MapSocial: (call) => newToken(call, socialMember(call)),
  RegisterSocialCustomer: registerCustomer,
  /** Completes the registration that waits for the number, and links the network's account to it. */
  ActivateSocial: (call) => {
    const request = fieldsOf(call.body.activation_request);
    const number = numberIn(request);
    const customer = call.shop.registrations.get(number);
    if (!customer) throw new Refusal(400, "Nomor handphone belum terdaftar.");
    checkCode(call.shop, "registration", number, request.activation_code);
    const member = register(call, customer);
    member.socials.push(textOf(call.body.accessToken));
    return newToken(call, member);
  },
} satisfies Answers;
