// What is wrong with the fields that signing in, registering and passwords have in common.

import { REGEXP } from "../../../config/inputConstants";
import { DEFAUT_PREFIX } from "../../../config/memberConstants";
import { normalizePhoneNumber, type PhoneNumber } from "../../../domain/member/phoneNumber";
import { Utilities } from "../../../gateway/Utilities";
import { getString } from "../../../theme/getString";

/** The back end refuses shorter ones at every sign-in, so none may be set. */
const PASSWORD_LENGTH = 8;

type Problem = string | undefined;

/** What a member signs in with. A phone number may stand there as an address book writes it, with the country's code. */
export const userNameOf = (text: string): string =>
  /[a-z@]/i.test(text) ? text : normalizePhoneNumber({ dialCode: DEFAUT_PREFIX, number: text }).number;

export const userNameProblem = (text: string): Problem =>
  Utilities.isEmailValid(text) || REGEXP.PHONE.test(userNameOf(text))
    ? undefined
    : getString("errMessageEmailAndPhone");

export const passwordProblem = (text: string): Problem =>
  text.length < PASSWORD_LENGTH ? getString("errMessagePassword") : undefined;

export const emailProblem = (text: string): Problem =>
  Utilities.isEmailValid(text) ? undefined : getString("errMessageEmail");

export const nameProblem = (text: string): Problem =>
  Utilities.validateNormalCharacter(text) ? anyNameProblem(text) : getString("nameError");

/** For a name as a social network writes it. */
export const anyNameProblem = (text: string): Problem =>
  text.trim().length < 2 ? getString("errMessageName") : undefined;

export const phoneProblem = ({ dialCode, number }: PhoneNumber): Problem =>
  Utilities.validatePhoneFormat(number, dialCode) ? undefined : getString("phoneError");

export const consentProblem = (isGiven: boolean): Problem => (isGiven ? undefined : getString("consentMissing"));
