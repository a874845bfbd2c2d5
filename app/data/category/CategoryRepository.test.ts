import { testShop } from "../testShop";
import { CategoryRepository } from "./CategoryRepository";

test("adds a first entry with all products to each heading of the main menu that has entries", async () => {
  const women = { name: "Wanita", link_type: "category", link_type_data: "3" };
  const sale = { name: "Promo", link_type: "cms_page", link_type_data: "sale" };
  const dresses = { name: "Gaun", link_type: "category", link_type_data: "31", level: 2 };
  testShop({ "GET rest/V1/mega-menus/new-menu-top-mobile": { children: [{ ...women, children: [dresses] }, sale] } });
  expect(await CategoryRepository.create().getCategory()).toEqual({
    children: [
      { ...women, children: [{ ...women, name: "Semua Kategori Wanita", level: 2, children: [] }, dresses] },
      sale,
    ],
  });
});
