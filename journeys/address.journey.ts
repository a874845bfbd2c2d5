import assert from "node:assert/strict";
import { addProductToCart } from "./checkOutAsGuest.ts";
import { chooseRegion, fillAddress } from "./fillAddress.ts";
import { journey } from "./journey.ts";
import { getButton } from "./visibleElements.ts";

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

journey("Completes and corrects addresses that were saved on the company's website", async (shop) => {
  const { page, findRequests, waitForMessage } = shop;
  await shop.signIn("suharto@contoh.id");
  const save = () => getButton(page, "Simpan").last().click();
  const chooseBandung = async () => {
    await chooseRegion(page, "Kota", "Bandung");
    await chooseRegion(page, "Kecamatan", "Coblong");
  };

  // The saved phone number "+6281355550143" must not block the order.
  await addProductToCart(page);
  await page.getByRole("button", { name: "Belanja Sekarang" }).click();
  await page.getByText("Jl. Melati No. 12, Blok C3, RT 01/RW 02").waitFor();
  await page.getByRole("button", { name: "Bayar sekarang", disabled: false }).waitFor();

  await page.goto("/");
  await page.getByRole("tab", { name: "Akun" }).click();
  await page.getByText("Hi, Suharto", { exact: true }).waitFor();
  await getButton(page, "Daftar Alamat").click();
  const editButtons = getButton(page, "Ubah Kantor");
  await editButtons.first().click();
  assert.equal(await page.getByLabel("Nomor Handphone*").last().inputValue(), "081355550143");
  await page.getByLabel("Nama Anda").fill("Muhammad Rizky Pratama");
  await page.getByLabel("Kode Pos").fill("40112");
  // The id of the saved province no longer exists, so the form must find the province by its name.
  await chooseBandung();
  await save();
  const incompleteMessage = 'alamat "Kantor, Jl. Lama No. 1" belum lengkap.';
  await waitForMessage(incompleteMessage);

  // Correcting the same form must not add a second address.
  await getButton(page, "Kembali").click();
  await getButton(page, "Tambah Alamat").click();
  await fillAddress(page, "Siti Aminah", "40113");
  await save();
  await waitForMessage(incompleteMessage);
  await page.getByLabel("Kode Pos").fill("40114");
  await save();
  await waitForMessage(incompleteMessage);

  await getButton(page, "Kembali").click();
  await editButtons.last().click();
  await page.getByLabel("Nomor Handphone*").last().fill("081311112222");
  await chooseRegion(page, "Provinsi", "Jawa Barat");
  await chooseBandung();
  await save();
  await waitForMessage("Alamat berhasil diubah");
  await page.getByText(/Muhammad Rizky Pratama\nJl. Melati No. 12, Blok C3, RT 01\/RW 02/).waitFor();
  const saveRequest = (await findRequests("PUT", "rest/V1/customers/me")).at(-1);
  const changedAddress = {
    firstname: "Muhammad Rizky Pratama",
    telephone: "+6281355550143",
    street: ["Jl. Melati No. 12", "Blok C3, RT 01/RW 02"],
    region: { region: "Jawa Barat", region_id: "3" },
    postcode: "40112",
  };
  const addresses = [changedAddress, { id: 902 }, { postcode: "40114" }];
  assert.partialDeepStrictEqual(saveRequest?.body, { customer: { addresses } });
  assert.equal(await getButton(page, /^Ubah/).count(), addresses.length);
});
