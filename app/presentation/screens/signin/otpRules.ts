const OTP_LENGTH = 4;
const DEFAULT_DELAY_SECONDS = 60;

export const extractOtpDigits = (text: string): string => text.replace(/\D/g, "").slice(0, OTP_LENGTH);

export const isCompleteOtp = (code: string): boolean => code.length === OTP_LENGTH;

/** Returns the first four digits after the last "OTP" in the text message. */
export const findOtpInMessage = (text: string): string | undefined => /\d{4}/.exec(text.split("OTP").at(-1) ?? "")?.[0];

/** `requestCount` says how often the shopper has already requested another code. */
export function getResendDelaySeconds(
  requestCount: number,
  delays: readonly { value: number | string }[] = [],
): number {
  const seconds = Math.ceil(Number((delays[requestCount] ?? delays.at(-1))?.value));
  return seconds > 0 ? seconds : DEFAULT_DELAY_SECONDS;
}
