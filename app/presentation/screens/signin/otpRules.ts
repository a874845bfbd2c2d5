const OTP_LENGTH = 4;
const DEFAULT_DELAY_SECONDS = 60;

export const extractOtpDigits = (text: string): string => text.replace(/\D/g, "").slice(0, OTP_LENGTH);

export const isCompleteOtp = (code: string): boolean => code.length === OTP_LENGTH;

/** The message ends with the hash that identifies the application. Its digits aren't the code. */
const APP_HASH = /\s[\w+/]{11}\s*$/;

export function findOtpInMessage(text: string): string | undefined {
  const textAfterOtp = text.replace(APP_HASH, "").split("OTP").at(-1) ?? "";
  return /\d{4}/.exec(textAfterOtp)?.[0];
}

/** `resendCount` is how often the shopper has already requested another code. */
export function getResendDelaySeconds(resendCount: number, delays: readonly { value: number | string }[] = []): number {
  const delay = delays[resendCount] ?? delays.at(-1);
  const seconds = Math.ceil(Number(delay?.value));
  return seconds > 0 ? seconds : DEFAULT_DELAY_SECONDS;
}
