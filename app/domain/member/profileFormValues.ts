import { DEFAULT_DOB, TYPE_GENDER } from "../../config/memberConstants";
import type { TavoCustomer } from "./accountRecords";
import { getFullName } from "./address";
import { CustomerHelper } from "./CustomerHelper";
import type { Customer } from "./memberRecords";
import { normalizePhoneNumber, type PhoneNumber } from "./phoneNumber";

export type ProfileFormValues = { email: string; name: string; phone: PhoneNumber; birthDate: string; gender?: number };

export const toProfileFormValues = (customer: Customer): ProfileFormValues => ({
  email: customer.email ?? "",
  name: getFullName(customer),
  // Read the saved number like a typed one, because the company's website also saves numbers such as "+62 812-3456".
  phone: normalizePhoneNumber(new CustomerHelper(customer).getSavedPhone()),
  birthDate: customer.dob === DEFAULT_DOB ? "" : (customer.dob ?? ""),
  gender: customer.gender,
});

export const getChangedProfileValues = (
  before: ProfileFormValues,
  after: Partial<ProfileFormValues>,
): Partial<ProfileFormValues> =>
  Object.fromEntries(
    Object.entries(after).filter(([name, value]) => {
      const previous = before[name as keyof ProfileFormValues];
      return JSON.stringify(value) !== JSON.stringify(previous);
    }),
  );

const toTavoProfile = ({ email, name, phone, gender }: ProfileFormValues) => ({
  name,
  email_address: email,
  mobile_country_code: phone.dialCode,
  mobile_number: phone.number,
  gender_id: gender || TYPE_GENDER.NOT_SPECIFIED,
});

export const createNewTavoCustomer = (values: ProfileFormValues, password: string) => ({
  ...toTavoProfile(values),
  birth_date: values.birthDate || DEFAULT_DOB,
  password,
  card_number: "",
  referral_code: "",
});

/** Includes the unchanged fields, because the loyalty programme requires them. */
export function toTavoCustomer(customer: Customer, change: Partial<ProfileFormValues>): TavoCustomer {
  // An unchanged phone number must stay as it is saved. Otherwise, the loyalty programme could take it for a new one.
  const phone = new CustomerHelper(customer).getSavedPhone();
  const values = { ...toProfileFormValues(customer), phone, ...change };
  // The back end can reject an empty date of birth, so leave it out.
  return { ...toTavoProfile(values), birth_date: values.birthDate || customer.dob || undefined };
}
