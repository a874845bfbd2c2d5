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
])("%s may be opened by who pays with GoPay: %s", (address, isAllowed) => {
  expect(isAllowedExternalUrl(address, ["gojek"])).toBe(isAllowed);
});
