import type { Page } from "playwright-core";

const button = (page: Page, name: RegExp) => page.getByRole("button", { name }).filter({ visible: true }).last();

/** Picks a province, city or district; the field is known by the beginning of its name. */
export async function chooseRegion(page: Page, field: string, region: string) {
  await button(page, new RegExp(`^${field}`)).click();
  await page.getByRole("button", { name: region, exact: true }).click();
}

/** Fills in the open form with an address in Bandung, all but its label. */
export async function fillAddress(page: Page, name: string, postcode = "40111") {
  await page.getByLabel("Nama Anda").fill(name);
  await page.getByLabel("Nomor Handphone*").last().fill("081311112222");
  await page.getByLabel("Alamat Pengiriman").fill("Jl. Braga No. 12");
  await chooseRegion(page, "Provinsi", "Jawa Barat");
  await chooseRegion(page, "Kota", "Bandung");
  await chooseRegion(page, "Kecamatan", "Coblong");
  await page.getByLabel("Kode Pos").fill(postcode);
}
