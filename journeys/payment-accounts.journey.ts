import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { addProductToCart } from "./checkOutAsGuest.ts";
import { journey } from "./journey.ts";
import { getButton } from "./visibleElements.ts";

const getLastButton = (page: Page, name: string | RegExp) => getButton(page, name).last();

async function openPaymentAccounts(page: Page) {
  await page.goto("/");
  await page.getByRole("tab", { name: "Akun" }).click();
  await getLastButton(page, "Atur Pembayaran").click();
  await getLastButton(page, /^GoPay Saldo : Rp 350.000/).waitFor();
}

journey("Unlinks a member's wallets", async ({ page, signIn, findRequests, interceptNextRequest, waitForMessage }) => {
  await signIn();
  await openPaymentAccounts(page);

  const unlinkGoPay = async () => {
    await getLastButton(page, "Berhenti Menggunakan GoPay").click();
    await getLastButton(page, "BERHENTI").click();
  };
  await getLastButton(page, /^GoPay/).click();
  await interceptNextRequest({ method: "POST", path: "rest/V2/account/unbind", status: 500 });
  await unlinkGoPay();
  await waitForMessage("Error");
  await interceptNextRequest({
    method: "POST",
    path: "rest/V2/account/unbind",
    body: { status: "0", message: "Masih ada tagihan" },
  });
  await unlinkGoPay();
  await waitForMessage("Masih ada tagihan");
  await unlinkGoPay();
  await page.getByText("Akun GoPay sudah dilepas.").waitFor();
  await getLastButton(page, /^GoPay/).waitFor({ state: "detached" });
  assert.equal((await findRequests("POST", "rest/V2/account/unbind")).length, 3);

  await getLastButton(page, /^OVO/).click();
  await getLastButton(page, "Berhenti sambungkan akun OVO").click();
  await getLastButton(page, "PUTUSKAN TAUTAN").click();
  await page.getByText("Akun OVO sudah dilepas.").waitFor();
  await getLastButton(page, /^OVO/).waitFor({ state: "detached" });
  const [unlinkRequest] = await findRequests("POST", "rest/V1/ovo/unlinkAccount");
  assert.deepEqual(unlinkRequest?.body, { email: "budi@contoh.id" });
});

journey("Deletes saved cards", async ({ page, signIn, interceptNextRequest, waitForMessage }) => {
  await signIn();
  await openPaymentAccounts(page);
  await getLastButton(page, /^Mastercard/).click();
  await getLastButton(page, "Hapus Kartu").click();
  await getLastButton(page, "BATAL").click();
  await getLastButton(page, "Hapus Kartu").click();
  await getLastButton(page, "BERHENTI").click();
  await getLastButton(page, /^Mastercard/).waitFor({ state: "detached" });

  await getLastButton(page, "Daftar Kartu Kredit").click();
  const deleteCard = async () => {
    await getLastButton(page, "Hapus Kartu 4321").click();
    await getLastButton(page, "HAPUS").click();
  };
  await interceptNextRequest({ method: "DELETE", path: "rest/V1/customers/me/cards", status: 500 });
  await deleteCard();
  await waitForMessage("Error");
  await deleteCard();
  await page.getByText("No data").waitFor();
  await getLastButton(page, "Kembali").click();
  await getLastButton(page, /^GoPay/).waitFor();
  assert.equal(await getLastButton(page, /^Visa/).count(), 0);
});

journey(
  "Links OVO and GoPay during the checkout",
  async ({ page, signIn, findRequests, interceptNextRequest, waitForMessage }) => {
    await signIn("sari@contoh.id");
    await addProductToCart(page);
    await getLastButton(page, "Belanja Sekarang").click();
    const openWallets = async () => {
      await getLastButton(page, "Pilih Metode Lain").click();
      const section = getLastButton(page, "Pembayaran Instan");
      await section.waitFor();
      const isSectionOpen = (await page.getByRole("radio", { name: /^ShopeePay/ }).count()) > 0;
      if (!isSectionOpen) await section.click();
    };
    const enterPhone = async () => {
      await page.getByPlaceholder("Masukkan Nomor Handphone").fill("081234567890");
      await getLastButton(page, "VERIFIKASI SEKARANG").click();
    };

    await openWallets();
    await getLastButton(page, "Hubungkan OVO").click();
    await interceptNextRequest({
      method: "POST",
      path: "rest/V1/ovo/activate",
      body: { status: false, message: "Nomor tidak dikenal" },
    });
    await enterPhone();
    await waitForMessage("Nomor tidak dikenal");
    const linkWallet = async () => {
      await enterPhone();
      await page.getByLabel(/^PIN/).fill("123456");
      await page.getByText("Hubungkan", { exact: true }).click();
    };
    await interceptNextRequest({
      method: "POST",
      path: "rest/V1/ovo/linkage",
      body: { status: "0", message: "Akun diblokir" },
    });
    await linkWallet();
    await waitForMessage("Akun diblokir");
    await openWallets();
    await getLastButton(page, "Hubungkan OVO").click();
    await linkWallet();
    // The checkout only shows the balance of the chosen wallet.
    await page.getByText("Saldo : Rp 250.000").waitFor();
    await openWallets();

    assert.equal((await findRequests("POST", "rest/V1/ovo/linkage")).length, 2);

    await getLastButton(page, "Hubungkan GoPay").click();
    await enterPhone();
    await page.getByText("Batal", { exact: true }).click();
    await page.getByText("Saldo : Rp 250.000").waitFor();
    await openWallets();
    await getLastButton(page, "Hubungkan GoPay").click();
    await linkWallet();
    await page.getByText("Saldo : Rp 350.000").waitFor();
    await page.getByRole("button", { name: "Bayar sekarang", disabled: false }).waitFor();
    const [savedMethod] = (await findRequests("PUT", "rest/V1/carts/mine/selected-payment-method")).slice(-1);
    assert.partialDeepStrictEqual(savedMethod?.body, { method: { method: "gopay" } });
  },
);
