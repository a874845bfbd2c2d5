import { randomBytes } from "node:crypto";
import {
  type HandlerRequest,
  type Handlers,
  RequestError,
  requireMember,
  toJsonObject,
  toNumber,
  toText,
} from "../handler.ts";
import { assignGuestOrdersToMember } from "../orders/orders.ts";
import type { JsonObject, Member } from "../records.ts";
import { countries } from "./countries.ts";
import {
  assertPasswordLength,
  checkAndConsumeOtp,
  findMemberByContact,
  otpForEverybody,
  recordSentOtp,
  requireCorrectOtp,
  toInternationalPhoneNumber,
  wrongCodeMessage,
} from "./credentials.ts";
import { createMember, splitFullName } from "./members.ts";

/**
 * Also assigns guest orders with the member's e-mail address to the member. A real back end must verify the address
 * first, because anyone can register with the address of somebody else.
 */
function signInMember({ shop }: HandlerRequest, member: Member) {
  const token = randomBytes(16).toString("hex");
  shop.memberIdsByToken.set(token, member.id);
  assignGuestOrdersToMember(shop, member);
  return token;
}

const getSubmittedPhoneNumber = ({ mobile_number, mobile_country_code }: JsonObject) =>
  toInternationalPhoneNumber(mobile_number, mobile_country_code);

export function rejectTakenContacts({ shop }: HandlerRequest, contacts: JsonObject, ownMember?: Member) {
  const isTaken = (emailOrPhone: string) => {
    const owner = findMemberByContact(shop, emailOrPhone);
    return owner !== undefined && owner !== ownMember;
  };
  const email = toText(contacts.email_address);
  if (email && isTaken(email)) {
    throw new RequestError(400, "A customer with the same email address already exists in an associated website.");
  }
  if (toText(contacts.mobile_number) && isTaken(getSubmittedPhoneNumber(contacts))) {
    throw new RequestError(400, "Nomor handphone sudah terdaftar. Silakan gunakan nomor lain.");
  }
}

function registerMember(request: HandlerRequest, customer: JsonObject): Member {
  rejectTakenContacts(request, customer);
  assertPasswordLength(customer.password);
  const { firstname, lastname } = splitFullName(toText(customer.name));
  const member = createMember({
    id: request.shop.nextId(),
    email: toText(customer.email_address).toLowerCase(),
    password: toText(customer.password),
    firstname: firstname || "Pelanggan",
    lastname,
    phone: toText(customer.mobile_number),
    phonePrefix: toText(customer.mobile_country_code) || "+62",
    gender: toNumber(customer.gender_id),
    dob: toText(customer.birth_date),
  });
  request.shop.members.push(member);
  return member;
}

/**
 * Returns the token, but for Apple the id of the user in it, because Apple creates a new token for each sign-in. A real
 * back end must first check the token.
 */
function getSocialAccount({ accessToken, type }: JsonObject): string {
  const token = toText(accessToken);
  const [, payload] = token.split(".");
  if (type !== "apple" || !payload) return token;
  return toText(JSON.parse(Buffer.from(payload, "base64url").toString()).sub);
}

/** The account "sari" belongs to sari@contoh.id. `ActivateSocial` can link other accounts to a member. */
function getMemberBySocialAccount({ shop, body }: HandlerRequest) {
  const account = getSocialAccount(body);
  const linkedMember = shop.members.find(({ socialAccounts }) => socialAccounts.includes(account));
  const member = linkedMember ?? findMemberByContact(shop, `${account}@contoh.id`);
  if (!member) throw new RequestError(400, "Account does not exist");
  return member;
}

/** The application reads `outcomeCode` in some responses, and `outcome_code` in others. */
const createOtpResponse = (message: string) => ({
  outcomeCode: 0,
  outcomeMessage: message,
  outcome_code: 0,
  outcome_message: message,
});

const codeSentResponse = createOtpResponse("Kode OTP sudah dikirim.");

const getMemberPhoneNumber = ({ phone, phonePrefix }: Member) => toInternationalPhoneNumber(phone, phonePrefix);

const startRegistration = (request: HandlerRequest) => {
  const customer = toJsonObject(request.body.tavo_customer);
  if (!/^\S+@\S+\.\S+$/.test(toText(customer.email_address))) throw new RequestError(400, "Format email tidak sesuai.");
  rejectTakenContacts(request, customer);
  assertPasswordLength(customer.password);
  const number = getSubmittedPhoneNumber(customer);
  request.shop.pendingRegistrations.set(number, customer);
  recordSentOtp(request.shop, "registration", number);
  return codeSentResponse;
};

export const signInHandlers = {
  PostLoginCustomer: (request) => {
    const member = findMemberByContact(request.shop, toText(request.body.username));
    if (!member || member.password !== toText(request.body.password)) {
      throw new RequestError(
        401,
        "The account sign-in was incorrect or your account is disabled temporarily. Please wait and try again later.",
      );
    }
    return { token: signInMember(request, member), message: `Selamat datang, ${member.firstname}!` };
  },

  RegisterTavoCustomer: startRegistration,
  ActivateTavoCustomer: (request) => {
    const activation = toJsonObject(request.body.activation_request);
    const customer = toJsonObject(request.body.tavo_customer);
    rejectTakenContacts(request, customer);
    requireCorrectOtp(request.shop, "registration", getSubmittedPhoneNumber(activation), activation.activation_code);
    return { id: registerMember(request, customer).id };
  },
  CreateCustomer: (request) => {
    const { email, firstname, lastname } = toJsonObject(request.body.customer);
    const name = `${toText(firstname)} ${toText(lastname)}`;
    return { id: registerMember(request, { email_address: email, name, password: request.body.password }).id };
  },
  ResendTavoOtp: ({ shop, body }) => {
    const number = getSubmittedPhoneNumber(toJsonObject(body.otp_request));
    if (!shop.pendingRegistrations.has(number)) throw new RequestError(400, "Nomor handphone belum terdaftar.");
    recordSentOtp(shop, "registration", number);
    return codeSentResponse;
  },
  RequestTavoOtp: ({ shop, body }) => {
    const otpRequest = toJsonObject(body.otp_request);
    if (!toText(otpRequest.mobile_number)) throw new RequestError(400, "Nomor handphone belum diisi.");
    recordSentOtp(shop, "profile", getSubmittedPhoneNumber(otpRequest));
    return codeSentResponse;
  },
  ValidateTavoOtp: ({ shop, body }) => {
    const otpRequest = toJsonObject(body.otp_request);
    requireCorrectOtp(shop, "profile", getSubmittedPhoneNumber(otpRequest), otpRequest.otp_code);
    return createOtpResponse("Kode OTP benar.");
  },
  GetOtpCountDownConfig: () => [{ value: 30 }, { value: 60 }, { value: 120 }],
  CountryCode: () => countries,

  // For an unknown number or a wrong code, the next two handlers return an error in the body, with status 200.
  RequestForgotPasswordTavoOtp: ({ shop, body }) => {
    const member = findMemberByContact(shop, toText(body.identity));
    if (!member) return { outcomeCode: 1, outcomeMessage: "Nomor handphone belum terdaftar." };
    recordSentOtp(shop, "password", getMemberPhoneNumber(member));
    return codeSentResponse;
  },
  RequestNewPasswordTavoOtp: ({ shop, body }) => {
    const { mobileNumber, otpCode, password } = toJsonObject(body.newPassword);
    const member = findMemberByContact(shop, toText(mobileNumber));
    if (!member) return { outcome_code: -1, outcome_message: wrongCodeMessage };
    assertPasswordLength(password);
    if (!checkAndConsumeOtp(shop, "password", getMemberPhoneNumber(member), otpCode)) {
      return { outcome_code: -1, outcome_message: wrongCodeMessage };
    }
    member.password = toText(password);
    return { outcome_code: 0, outcome_message: "Password berhasil diubah." };
  },
  ChangeTavoPassword: (request) => {
    const member = requireMember(request);
    const { old_password, password, password_confirmation = password } = toJsonObject(request.body.tavo_customer);
    if (toText(old_password) !== member.password) {
      throw new RequestError(401, "The password doesn't match this account. Verify the password and try again.");
    }
    assertPasswordLength(password);
    if (toText(password) !== toText(password_confirmation))
      throw new RequestError(400, "Konfirmasi password tidak sama.");
    member.password = toText(password);
    return { outcome_code: 0, outcome_message: "Password berhasil diubah." };
  },

  // No screen of the application sends the next three requests.
  SendOTP: () => ({ otp: otpForEverybody }),
  ValidateOTP: ({ body }) => {
    if (toText(body.otp) !== otpForEverybody) throw new RequestError(400, wrongCodeMessage);
    return { resetToken: randomBytes(14).toString("hex") };
  },
  ResetPassword: () => true,

  LoginSocial: (request) => ({ token: signInMember(request, getMemberBySocialAccount(request)) }),
  SocialLoginCustomer: (request) => signInMember(request, getMemberBySocialAccount(request)),
  MapSocial: (request) => signInMember(request, getMemberBySocialAccount(request)),
  RegisterSocialCustomer: startRegistration,
  ActivateSocial: (request) => {
    const activation = toJsonObject(request.body.activation_request);
    const number = getSubmittedPhoneNumber(activation);
    const customer = request.shop.pendingRegistrations.get(number);
    if (!customer) throw new RequestError(400, "Nomor handphone belum terdaftar.");
    requireCorrectOtp(request.shop, "registration", number, activation.activation_code);
    const member = registerMember(request, customer);
    member.socialAccounts.push(getSocialAccount(request.body));
    return signInMember(request, member);
  },
} satisfies Handlers;
