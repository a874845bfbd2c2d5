const CODE_LENGTH = 4;
const DEFAULT_WAIT = 60;

/** The digits that were typed or filled in, as many as a code has. */
export const codeDigits = (text: string): string => text.replace(/\D/g, "").slice(0, CODE_LENGTH);

export const isWhole = (code: string): boolean => code.length === CODE_LENGTH;

/** The code in the shop's message: the first four digits after the last "OTP". */
export const codeInMessage = (text: string): string | undefined => /\d{4}/.exec(text.split("OTP").at(-1) ?? "")?.[0];

/** Seconds before the next message, after so many have been asked for. */
export function waitBefore(count: number, setting: readonly { value: number | string }[] = []): number {
  const seconds = Math.ceil(Number((setting[count] ?? setting.at(-1))?.value));
  return seconds > 0 ? seconds : DEFAULT_WAIT;
}
