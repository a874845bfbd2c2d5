import type { Page } from "playwright-core";

const button = (page: Page, name: RegExp) => page.getByRole("button", { name }).filter({ visible: true }).last();

/** Picks a province, city or district; the field is known by the beginning of its name. */
export async function choosePlace(page: Page, field: string, place: string) {
  await button(page, new RegExp(`^${field}`)).click();
  await page.getByRole("button", { name: place, exact: true }).click();
}

/** Fills in the open form with an address in Bandung, all but its label. */
export async function fillAddress(page: Page, name: string, postcode = "40111") {
  await page.getByLabel("Nama Anda").fill(name);
  await page.getByLabel("Nomor Handphone*").last().fill("081311112222");
  await page.getByLabel("Alamat Pengiriman").fill("Jl. Braga No. 12");
  await choosePlace(page, "Provinsi", "Jawa Barat");
  await choosePlace(page, "Kota", "Bandung");
  await choosePlace(page, "Kecamatan", "Coblong");
  await page.getByLabel("Kode Pos").fill(postcode);
}
