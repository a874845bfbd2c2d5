import { fillPaymentGuide } from "./fillPaymentGuide";

test("inserts the order's numbers into the guide, but keeps the third mention of Order ID, and escapes them", () => {
  const steps = "%payment_account% %payment_account% %company_code% Order ID Order ID Order ID";
  const values = { accountNumber: "$&8808", billerCode: "<i>70012", orderCode: "88123" };
  expect(fillPaymentGuide(steps, values)).toBe("$&amp;8808 $&amp;8808 &lt;i&gt;70012 88123 88123 Order ID");
});
