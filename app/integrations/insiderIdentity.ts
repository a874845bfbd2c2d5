/*
 * Tells the marketing service who the member is. One way in takes the profile of an existing
 * member, the other the record of a fresh registration; both reduce their input to an `Identity`.
 * `sendIdentity` then writes the personal fields, attributes and permissions to the service's
 * user, and logs that user in last.
 */
import { TYPE_GENDER } from "../config/memberConstants";
import type { TavoCustomer } from "../domain/member/accountRecords";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import type { Customer } from "../domain/member/memberRecords";
import { type MarketingParameter, marketing } from "../platform/marketing";

/**
 * The common form of both sources. Fields are optional because either source may lack them;
 * `sendIdentity` decides what a missing one means.
 */
type Identity = {
  email?: string;
  userId?: number | string;
  phone?: string;
  name?: string;
  birthday?: string;
  gender?: number | string;
  accountType?: string;
  attributes?: MarketingParameter[];
};

export function sendMemberIdentity(customer: Customer, accountType?: string): void {
  const member = new CustomerHelper(customer);
  // Sent as an integer, so "00123" would become 123. A card number that doesn't start with digits
  // gives NaN, and the attribute is then left out.
  const cardNumber = Number.parseInt(member.getUserCardNumber(), 10);
  sendIdentity({
    email: customer.email,
    userId: customer.id,
    phone: member.getInternalPhoneNumber(),
    name: customer.firstname,
    birthday: customer.dob,
    gender: customer.gender,
    accountType,
    attributes: Number.isNaN(cardNumber) ? [] : [["vek_no", "int", cardNumber]],
  });
}

/** The campaign in the link that has opened the registration. */
export type CampaignOfLink = { utmCampaign?: string; store?: string; utmMedium?: string; utmSource?: string };

/**
 * Unlike `sendMemberIdentity`, this also reports the first login, the referral and the campaign. A
 * missing campaign or store is sent as an empty text, but a missing medium or source isn't sent at
 * all.
 */
export function sendNewMemberIdentity(member: TavoCustomer, campaign: CampaignOfLink = {}): void {
  const { utmCampaign = "", store = "", utmMedium, utmSource } = campaign;
  const { referral_code: referralCode = "" } = member;
  // Country code "62" and number "812" give "62812". Without a number the result is empty whatever
  // the country code, and the login then carries neither phone nor user id.
  const phone = member.mobile_number && `${member.mobile_country_code ?? ""}${member.mobile_number}`;
  sendIdentity({
    email: member.email_address,
    // The id of a new member isn't known yet.
    userId: phone,
    phone,
    name: member.name,
    birthday: member.birth_date,
    gender: member.gender_id,
    accountType: "User",
    attributes: [
      ["used_referal_code", "text", referralCode],
      ["is_used_referal_code", "boolean", referralCode !== ""],
      ["first_login", "date", new Date()],
      ["utm_campaign", "text", utmCampaign],
      ["store_value", "text", store],
      ...createOptionalTextParameter("utm_medium", utmMedium),
      ...createOptionalTextParameter("utm_source", utmSource),
    ],
  });
}

/**
 * Returns a list so that the caller can spread it: undefined adds no parameter, while an empty
 * text is still sent.
 */
const createOptionalTextParameter = (name: string, value: string | undefined): MarketingParameter[] =>
  value === undefined ? [] : [[name, "text", value]];

function sendIdentity(identity: Identity): void {
  const { email, userId, phone, name, birthday, gender, accountType, attributes = [] } = identity;
  const { user } = marketing;
  // The conversion lets a gender given as text match the numeric constant. A missing gender
  // becomes NaN, matches nothing and is sent as 0, like any other value that isn't female.
  const isFemale = Number(gender) === TYPE_GENDER.FEMALE;
  if (name) user.name(name);
  // Without this check a missing birthday would be sent as an invalid date.
  if (birthday) user.birthday(new Date(birthday));
  if (accountType) user.attribute("account_type", "text", accountType);
  // Spreads each entry into name, type and value, the order in which `user.attribute` takes them.
  for (const attribute of attributes) user.attribute(...attribute);
  user.gender(isFemale ? 1 : 0);
  user.language("ID");
  user.optIn("email", true);
  user.optIn("sms", false);
  user.optIn("push", true);
  user.optIn("location", true);
  user.attribute("last_login", "date", new Date());
  user.locale("id_ID");
  user.attribute("is_logged", "boolean", true);
  // The marketing service stores ids with a leading "@".
  user.logIn({ ...(email && { email }), ...(userId && { userId: `@${userId}` }), ...(phone && { phone }) });
}
