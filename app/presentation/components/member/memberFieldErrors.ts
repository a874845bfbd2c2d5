import { REGEXP } from "../../../config/inputConstants";
import { DEFAUT_PREFIX } from "../../../config/memberConstants";
import { normalizePhoneNumber, type PhoneNumber } from "../../../domain/member/phoneNumber";
import { Utilities } from "../../../gateway/Utilities";
import { getString } from "../../../theme/getString";

/** The back end rejects shorter passwords at every sign-in, so members must not choose one. */
const MIN_PASSWORD_LENGTH = 8;

type ErrorMessage = string | undefined;

/**
 * Removes the country code from a phone number, because address books fill in numbers with this code. An e-mail address
 * stays unchanged.
 */
export const normalizeUserName = (text: string): string =>
  /[a-z@]/i.test(text) ? text : normalizePhoneNumber({ dialCode: DEFAUT_PREFIX, number: text }).number;

export const getUserNameError = (text: string): ErrorMessage =>
  Utilities.isEmailValid(text) || REGEXP.PHONE.test(normalizeUserName(text))
    ? undefined
    : getString("errMessageEmailAndPhone");

export const getPasswordError = (text: string): ErrorMessage =>
  text.length < MIN_PASSWORD_LENGTH ? getString("errMessagePassword") : undefined;

export const getEmailError = (text: string): ErrorMessage =>
  Utilities.isEmailValid(text) ? undefined : getString("errMessageEmail");

export const getNameError = (text: string): ErrorMessage =>
  Utilities.validateNormalCharacter(text) ? getNameLengthError(text) : getString("nameError");

/** For names from social networks, which may contain any character. */
export const getNameLengthError = (text: string): ErrorMessage =>
  text.trim().length < 2 ? getString("errMessageName") : undefined;

export const getPhoneError = ({ dialCode, number }: PhoneNumber): ErrorMessage =>
  Utilities.validatePhoneFormat(number, dialCode) ? undefined : getString("phoneError");

export const getConsentError = (isGiven: boolean): ErrorMessage => (isGiven ? undefined : getString("consentMissing"));
