// Signing in, registering, one-time passwords and forgotten ones.

import { randomBytes } from "node:crypto";
import { type Answers, type Call, type Fields, fieldsOf, numberOf, Refusal, signedIn, textOf } from "../answer.ts";
import { type Member, newMember } from "./members.ts";

/** Every one-time password is this one. */
const otp = "1234";

function newToken({ shop }: Call, member: Member) {
  const token = randomBytes(16).toString("hex");
  shop.tokens.set(token, member.id);
  return token;
}

/** Without dial code and leading 0, so that each way of typing a number finds its member. */
const localNumber = (text: string) => text.replace(/\D/g, "").replace(/^(62|0)/, "");

function findMember({ shop }: Call, name: string) {
  const email = name.trim().toLowerCase();
  const number = localNumber(name);
  return shop.members.find(
    (member) => member.email === email || (number !== "" && localNumber(member.phone) === number),
  );
}

const isOtp = (code: unknown) => textOf(code) === otp;
const wrongOtp = "Kode OTP yang kamu masukkan salah.";

function checkOtp(code: unknown) {
  if (!isOtp(code)) throw new Refusal(400, wrongOtp);
}

function refuseKnown(call: Call, sent: Fields) {
  if (findMember(call, textOf(sent.email_address))) throw new Refusal(400, "Email sudah terdaftar. Silakan masuk.");
  const number = textOf(sent.mobile_number);
  if (number && findMember(call, number)) throw new Refusal(400, "Nomor telepon sudah terdaftar. Silakan masuk.");
}

function register(call: Call, sent: Fields): Member {
  refuseKnown(call, sent);
  const [firstname, ...rest] = textOf(sent.name).split(" ");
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

/** The token of a social network stands for the member whose e-mail address begins with it. */
const socialEmail = ({ body }: Call) => `${textOf(body.accessToken)}@contoh.id`;

function socialMember(call: Call) {
  const member = findMember(call, socialEmail(call));
  if (!member) throw new Refusal(401, "Account does not exist");
  return member;
}

const sent = { outcomeCode: 0, outcomeMessage: "Kode OTP sudah dikirim.", outcome_code: 0, outcome_message: "" };

const countryRows = [
  ["Indonesia", "+62", "ID"],
  ["Malaysia", "+60", "MY"],
  ["Singapore", "+65", "SG"],
  ["Australia", "+61", "AU"],
  ["Philippines", "+63", "PH"],
  ["Thailand", "+66", "TH"],
  ["Jepang", "+81", "JP"],
  ["South Korea", "+82", "KR"],
  ["Viet Nam", "+84", "VN"],
  ["China", "+86", "CN"],
  ["India", "+91", "IN"],
  ["Hong Kong", "+852", "HK"],
  ["United Kingdom", "+44", "UK"],
  ["New Zealand", "+64", "NZ"],
];

export const signInAnswers = {
  PostLoginCustomer: (call) => {
    const member = findMember(call, textOf(call.body.username));
    if (!member || member.password !== textOf(call.body.password)) {
      throw new Refusal(401, "Email, nomor handphone atau password salah.");
    }
    return { token: newToken(call, member), message: `Selamat datang, ${member.firstname}!` };
  },

  RegisterTavoCustomer: (call) => {
    refuseKnown(call, fieldsOf(call.body.tavo_customer));
    return sent;
  },
  ActivateTavoCustomer: (call) => {
    checkOtp(fieldsOf(call.body.activation_request).activation_code);
    return { id: register(call, fieldsOf(call.body.tavo_customer)).id };
  },
  CreateCustomer: (call) => {
    const { email, firstname, lastname } = fieldsOf(call.body.customer);
    const name = `${textOf(firstname)} ${textOf(lastname)}`;
    return { id: register(call, { email_address: email, name, password: call.body.password }).id };
  },
  ResendTavoOtp: () => sent,
  RequestTavoOtp: () => sent,
  ValidateTavoOtp: ({ body }) => {
    checkOtp(fieldsOf(body.otp_request).otp_code);
    return sent;
  },
  GetOtpCountDownConfig: () => [{ value: 30 }, { value: 60 }, { value: 120 }],
  CountryCode: () => countryRows.map(([name, dial_code, code]) => ({ name, dial_code, code, value: code })),

  // These two tell a refusal in their answer.
  RequestForgotPasswordTavoOtp: (call) =>
    findMember(call, textOf(call.body.identity))
      ? sent
      : { outcomeCode: 1, outcomeMessage: "Nomor handphone belum terdaftar." },
  RequestNewPasswordTavoOtp: (call) => {
    const { mobileNumber, otpCode, password } = fieldsOf(call.body.newPassword);
    const member = findMember(call, textOf(mobileNumber));
    if (!member || !isOtp(otpCode)) return { outcome_code: -1, outcome_message: wrongOtp };
    member.password = textOf(password);
    return { outcome_code: 0, outcome_message: "Password berhasil diubah." };
  },
  ChangeTavoPassword: (call) => {
    const member = signedIn(call);
    const { old_password, password } = fieldsOf(call.body.tavo_customer);
    if (textOf(old_password) !== member.password) throw new Refusal(400, "Password lama salah.");
    member.password = textOf(password);
    return { outcome_message: "Password berhasil diubah." };
  },

  SendOTP: () => ({ otp }),
  ValidateOTP: ({ body }) => {
    checkOtp(body.otp);
    return { resetToken: randomBytes(14).toString("hex") };
  },
  ResetPassword: () => true,

  LoginSocial: (call) => ({ token: newToken(call, socialMember(call)) }),
  SocialLoginCustomer: (call) => newToken(call, socialMember(call)),
  MapSocial: (call) => newToken(call, socialMember(call)),
  RegisterSocialCustomer: () => sent,
  ActivateSocial: (call) => {
    checkOtp(fieldsOf(call.body.activation_request).activation_code);
    const email_address = socialEmail(call);
    return newToken(call, findMember(call, email_address) ?? register(call, { email_address }));
  },
} satisfies Answers;
