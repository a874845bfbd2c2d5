import { findOtpInMessage, getResendDelaySeconds } from "./otpRules";

test.each([
  ["finds the code after the word OTP", "Kode OTP Anda 1234. Berlaku 5 menit", "1234"],
  ["finds the code after the last OTP", "OTP lama: 1111, OTP baru: 9876", "9876"],
  ["finds the code in a message without the word OTP", "Kode: 4321", "4321"],
  ["finds the first four digits of a longer number", "OTP: 98765432", "9876"],
  ["ignores digits before the word OTP", "1234 adalah OTP", undefined],
  ["ignores the application's hash at the end", "1234 adalah OTP Anda.\nFA+5678XVSu\n", undefined],
])("%s", (_name, message, code) => expect(findOtpInMessage(message)).toBe(code));

test("uses the delay of each request, and the last delay for all further requests", () => {
  const delays = [{ value: 30 }, { value: "60" }, { value: 120 }];
  expect([0, 1, 2, 3].map((resendCount) => getResendDelaySeconds(resendCount, delays))).toEqual([30, 60, 120, 120]);
});

test.each([
  ["hasn't sent any delays yet", undefined],
  ["sends no delays", []],
  ["sends a delay of 0", [{ value: 0 }]],
])("waits a minute if the back end %s", (_name, delays) => expect(getResendDelaySeconds(0, delays)).toBe(60));
