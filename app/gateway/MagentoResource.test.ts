import { MagentoResource } from "./MagentoResource";

const { Category, Checkout, Coupon, Customer, General, Notification, Order, Product } = MagentoResource;

test.each([
  ["no argument", Notification.getNotification(), "customer", "rest/V1/notification-message?searchCriteria"],
  ["an empty query", Category.GetSortOptions(12, ""), "none", "rest/V1/catalog/optionCategory/12?"],
  [
    "arguments in another order than in the path",
    Product.setRecentViewProducts(55, 0),
    "customer",
    "rest/V1/setRecentViewProducts?customerId=0&productId=55",
  ],
  ["a member's list", Customer.OrderListing("p=1", "mine"), "customer", "rest/V1/orders/mine?p=1"],
  ["a guest's list", Customer.OrderListing("p=1", "guest"), "none", "rest/V1/orders/guest?p=1"],
  ["a guest's return", Order.CreateFormReturnRefund(false), "none", "rest/V1/returns/save"],
  ["a member's payment", Checkout.GetAtomeUrl(9, "", true), "customer", "rest/V1/atome/payment-url/9"],
  [
    "a guest's payment, which uses the same token type",
    Checkout.GetAtomeUrl(9, "sari dewi@contoh.id", false),
    "customer",
    "rest/V1/guest/atome/payment-url/9?email=sari%20dewi%40contoh.id",
  ],
  ["no e-mail", Customer.GuestOrderDetail("880", undefined), "none", "rest/V1/orders/guest/detail?order_id=880&email="],
  [
    "several vouchers",
    Coupon.AddCouponToGuestCart("a1", "HEMAT10,5%/A"),
    "none",
    "rest/V1/guest-carts/a1/coupons/HEMAT10,5%25%2FA",
  ],
  [
    "a link that holds a query",
    General.getAppLinkbyUrl("sale?url=x&a"),
    "admin",
    "rest/V1/catalog/parse-url?url=sale%3Furl%3Dx%26a",
  ],
])("creates the path and the token type for %s", (_name, resource, Type, Path) =>
  expect(resource).toEqual({ Type, Path }),
);

test.each(["..", "../customers/me", "%2e%2e", "12?x=1"])("encodes the id %j as one segment of the path", (id) => {
  const { pathname, search } = new URL(Category.GetCategoryById(id).Path, "http://shop.test/");
  expect(pathname).toMatch(/^\/rest\/V1\/categories\/[^/]+$/);
  expect(search).toBe("");
});

test("returns a new object for each call", () => {
  MagentoResource.Cart.GetCartMine().Path += "?on_cart=1";
  expect(MagentoResource.Cart.GetCartMine().Path).toBe("rest/V2/carts/mine");
});
