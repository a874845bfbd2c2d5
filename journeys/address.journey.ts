import assert from "node:assert/strict";
import { chooseRegion, fillAddress } from "./fillAddress.ts";
import { journey } from "./journey.ts";

journey("Validates, adds and deletes a member's address", async (shop) => {
  const { page, findRequests, interceptNextRequest } = shop;
  await shop.signIn("siti@contoh.id");
  const getButton = (name: string | RegExp) => page.getByRole("button", { name }).filter({ visible: true }).last();
  const findSaveRequests = () => findRequests("PUT", "rest/V1/customers/me");

  await page.goto("/");
  await page.getByRole("tab", { name: "Akun" }).click();
  await getButton("Daftar Alamat").click();
  await page.getByText("Kamu belum mengisi alamat pengiriman").waitFor();
  await getButton("Tambah Alamat").click();

  // The form focuses the first missing field. A screen reader must read only the error of this field.
  await getButton("Simpan").click();
  await page
    .getByRole("textbox", { name: "Nama Anda", description: "Wajib Diisi" })
    .and(page.locator(":focus"))
    .waitFor();
  assert.equal(await page.locator("[aria-live=polite]").count(), 1);

  await page.getByLabel("Alias / Label Alamat").fill("Rumah");
  await fillAddress(page, "Siti Aminah", "4011");
  await getButton("Simpan").click();
  await page.getByText("Silakan update Zip Code yang benar pada alamat pengiriman.").waitFor();
  assert.equal((await findSaveRequests()).length, 0);
  await page.getByLabel("Kode Pos").fill("40111");

  // The form must keep what was typed if the back end rejects the address.
  await interceptNextRequest({ path: "rest/V1/customers/me", method: "PUT", status: 400 });
  await getButton("Simpan").click();
  await shop.waitForMessage("Error");
  assert.equal(await page.getByLabel("Kode Pos").inputValue(), "40111");
  await getButton("Simpan").click();
  await shop.waitForMessage("Alamat berhasil ditambah");
  await page.getByText("Coblong, Bandung").waitFor();
  await page.getByText("Alamat Utama").waitFor();

  // Changing the province must reset the city and the district.
  await getButton("Ubah Rumah").click();
  await chooseRegion(page, "Provinsi", "Bali");
  await getButton(/^Kota.*Pilih Kota/).waitFor();
  await getButton(/^Kecamatan Pilih Kecamatan/).waitFor();
  await getButton("Kembali").click();

  await getButton("Hapus Rumah").click();
  await page.getByRole("button", { name: "Hapus", exact: true }).click();
  await shop.waitForMessage("Alamat berhasil dihapus");
  await page.getByText("Kamu belum mengisi alamat pengiriman").waitFor();
});

journey("Changes and deletes the default delivery address", async (shop) => {
  const { page, signIn, findRequests, waitForMessage } = shop;
  await signIn();
  await page.goto("/");
  await page.getByRole("tab", { name: "Akun" }).click();
  await page.getByRole("button", { name: "Daftar Alamat" }).click();
  await page.getByRole("button", { name: "Jadikan Alamat Utama" }).first().click();
  // The address book lists the default address first.
  const firstAddress = page.getByRole("button", { name: /^Ubah/ }).first();
  await firstAddress.and(page.getByLabel("Ubah Kantor")).waitFor();
  const [saveRequest] = await findRequests("PUT", "rest/V1/customers/me");
  const addresses = [{ default_shipping: false }, { default_shipping: true }, { default_shipping: false }];
  assert.partialDeepStrictEqual(saveRequest?.body, { customer: { addresses } });

  await page.getByRole("button", { name: "Hapus Kantor" }).click();
  await page.getByRole("button", { name: "Hapus", exact: true }).click();
  await waitForMessage("Alamat berhasil dihapus");
  await page.getByText("Alamat Utama", { exact: true }).waitFor({ state: "detached" });
  await page.getByRole("button", { name: "Jadikan Alamat Utama" }).last().click();
  await firstAddress.and(page.getByLabel("Ubah Rumah Ibu")).waitFor();
});
