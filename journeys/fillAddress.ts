import type { Page } from "playwright-core";
import { getButton } from "./visibleElements.ts";

/** `field` is the beginning of the button's name, which ends with the selected region. */
export async function chooseRegion(page: Page, field: string, region: string) {
  await getButton(page, new RegExp(`^${field}`))
    .last()
    .click();
  await page.getByRole("button", { name: region, exact: true }).click();
}

/** Fills in everything except the label of the address. */
export async function fillAddress(page: Page, name: string, postcode = "40111") {
  await page.getByLabel("Nama Anda").fill(name);
  await page.getByLabel("Nomor Handphone*").last().fill("081311112222");
  await page.getByLabel("Alamat Pengiriman").fill("Jl. Braga No. 12");
  await chooseRegion(page, "Provinsi", "Jawa Barat");
  await chooseRegion(page, "Kota", "Bandung");
  await chooseRegion(page, "Kecamatan", "Coblong");
  await page.getByLabel("Kode Pos").fill(postcode);
}
