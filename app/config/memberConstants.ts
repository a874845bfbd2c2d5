export const NOTIFICATION = { Read: 1, Unread: 0, limit: 10 } as const;

export const COUNTRY_ID_DEFAULT_INDO = "ID";

export const TYPE_GENDER = { MALE: 1, FEMALE: 4, NOT_SPECIFIED: 3 } as const;

/** Sent to the back end if the member enters no date of birth. */
export const DEFAULT_DOB = "1970-01-01";

export const SocialLogin = { facebook: "facebook", google: "google", apple: "apple" } as const;

export const PHONE_AREA_CODE = { indonesian: "62" } as const;

export const LOGIN_TYPE = {
  SOCIAL_LOGIN_FB: 0,
  SOCIAL_LOGIN_GG: 1,
  MANUAL_LOGIN: 2,
  SOCIAL_LOGIN_APPLE: 3,
} as const;

export const AUTHEN_TYPE = { LOGIN: 0, REGISTER: 1 } as const;

export const SOCIAL_LOGIN_FB = {
  PERMISSIONS_PUBLIC_PROFILE: "public_profile",
  PERMISSIONS_EMAIL: "email",
  PERMISSIONS_USER_FRIENDS: "user_friends",
} as const;

export const VERIFY_OTP = { INPUT_PIN_1: 1, INPUT_PIN_2: 2, INPUT_PIN_3: 3, INPUT_PIN_4: 4 } as const;

export const DEFAUT_PREFIX = "+62";
