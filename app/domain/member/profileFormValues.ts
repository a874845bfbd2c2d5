import { DEFAULT_DOB, TYPE_GENDER } from "../../config/memberConstants";
import type { TavoCustomer } from "./accountRecords";
import { CustomerHelper } from "./CustomerHelper";
import type { Customer } from "./memberRecords";
import type { PhoneNumber } from "./phoneNumber";

export type ProfileFormValues = { email: string; name: string; phone: PhoneNumber; birthDate: string; gender?: number };

export const getCustomerPhone = (customer: Customer): PhoneNumber => {
  const helper = new CustomerHelper(customer);
  return { dialCode: helper.getPhoneNumberPrefix(), number: helper.getPhoneNumber() };
};

export const toProfileFormValues = (customer: Customer): ProfileFormValues => ({
  email: customer.email ?? "",
  name: `${customer.firstname ?? ""} ${customer.lastname ?? ""}`.trim(),
  phone: getCustomerPhone(customer),
  birthDate: customer.dob === DEFAULT_DOB ? "" : (customer.dob ?? ""),
  gender: customer.gender,
});

export const getChangedProfileValues = (
  before: ProfileFormValues,
  after: ProfileFormValues,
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
  const values = { ...toProfileFormValues(customer), ...change };
  // The back end can reject an empty date of birth, so leave it out.
  return { ...toTavoProfile(values), birth_date: values.birthDate || customer.dob || undefined };
}
