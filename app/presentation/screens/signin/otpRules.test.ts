import { findOtpInMessage, getResendDelaySeconds } from "./otpRules";

test.each([
  ["Kode OTP Anda 1234. Berlaku 5 menit", "1234"],
  ["1111 OTP lama, OTP baru: 98765432", "9876"],
  ["1234 adalah OTP", undefined],
  ["Kode: 4321", "4321"],
])("finds the code in %j", (text, code) => expect(findOtpInMessage(text)).toBe(code));

test("uses the delay of each request, and the last delay for all further requests", () => {
  const setting = [{ value: 30 }, { value: "60" }, { value: 120 }];
  expect([0, 1, 2, 3].map((count) => getResendDelaySeconds(count, setting))).toEqual([30, 60, 120, 120]);
  expect([getResendDelaySeconds(0), getResendDelaySeconds(2, []), getResendDelaySeconds(0, [{ value: 0 }])]).toEqual([
    60, 60, 60,
  ]);
});
