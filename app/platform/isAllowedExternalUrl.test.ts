import { isAllowedExternalUrl } from "./isAllowedExternalUrl";

test.each([
  ["https://a.id", true],
  ["gojek://pay/1", true],
  ["GOJEK://pay/1", true],
  ["shopeeid://pay/1", false],
  ["javascript:alert(1)", false],
  ["intent://pay#Intent;scheme=gojek;end", false],
  ["file:///etc/hosts", false],
  ["data:text/html,gojek://", false],
])("checks whether %s is allowed during a payment with GoPay: %s", (url, isAllowed) => {
  expect(isAllowedExternalUrl(url, ["gojek"])).toBe(isAllowed);
});
