import { MagentoResource } from "./MagentoResource";
import type { ResourceDescriptor } from "./ResourceDescriptor";
import { removeSecrets } from "./removeSecrets";

test("keeps the fixed part of a URL, which shows what has failed", () => {
  const { Path } = MagentoResource.Coupon.AddCouponToGuestCart("x7Kq", "HEMAT50,GRATIS");
  const text = `PUT "https://shop.example/${Path}" failed, then https://shop.example/sale.png?email=budi@mail.co`;
  const url = "https://shop.example/rest/V1/guest-carts/:id/coupons/:id";
  expect(removeSecrets(text)).toBe(`PUT "${url}" failed, then https://shop.example/sale.png`);
});

test("removes the arguments of all the back end's paths", () => {
  type Builder = (...values: string[]) => ResourceDescriptor;
  const builders = Object.values(MagentoResource).flatMap((group) => Object.values(group) as Builder[]);
  const urls = builders.map((build) => `https://shop.example/${build("x7Kq", "x7Kq", "x7Kq").Path}`);
  expect(urls.map(removeSecrets).filter((url) => url.includes("x7Kq"))).toEqual([]);
});
