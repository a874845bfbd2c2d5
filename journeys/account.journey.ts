import assert from "node:assert/strict";
import { journey } from "./journey.ts";
import { typeVerificationCode } from "./typeVerificationCode.ts";
import { waitForStartupRequests } from "./waits.ts";

journey("Removes the member's data from the shop after signing out", async (shop) => {
  const { page, findRequests, clearRequestLog } = shop;
  const getButton = (name: string) => page.getByRole("button", { name, exact: true });
  await page.goto("/");
  await page.getByRole("tab", { name: "Masuk" }).click();
  await getButton("MASUK").click();
  await page.getByLabel("Nomor Handphone / Email").fill("budi@contoh.id");
  await page.getByLabel("Password (minimal 8 karakter)", { exact: true }).filter({ visible: true }).fill("rahasia123");
  await getButton("MASUK").filter({ visible: true }).last().click();
  await page.getByRole("tab", { name: "Beranda", selected: true }).waitFor();

  // Keep the member's order open in the home tab. After signing out, this tab must show the home page again.
  await page.getByRole("button", { name: /Notifikasi/i }).click();
  await page
    .getByRole("button", { name: /pesanan/i })
    .first()
    .click();
  await page.getByRole("button", { name: /beli lagi/i }).click();
  await page.getByRole("tab", { name: "Akun" }).click();
  await page.getByText(/^Hi, Budi/).waitFor();
  await getButton("KELUAR").click();
  await page.getByText("Lacak Pesanan").waitFor();
  await page.getByRole("tab", { name: "Masuk", selected: true }).waitFor();
  await page.getByRole("tab", { name: "Beranda" }).click();
  await page.getByRole("heading", { name: "Terlaris Minggu Ini" }).waitFor();

  await clearRequestLog();
  await Promise.all([waitForStartupRequests(page), page.reload()]);
  await page.getByRole("tab", { name: "Masuk" }).waitFor();
  assert.deepEqual(await findRequests("GET", "rest/V1/wishlists"), [], "The shop must not request the member's data.");
});

journey("Deletes an account after a confirmation, and rejects later sign-ins", async (shop) => {
  const { page, findRequests, signIn } = shop;
  await signIn();
  await page.goto("/");
  await page.getByRole("tab", { name: "Akun" }).click();
  await page.getByText("HAPUS AKUN", { exact: true }).click();
  assert.deepEqual(
    await findRequests("GET", "rest/V1/customer/delete"),
    [],
    "The account must not be deleted before the confirmation.",
  );
  await page.getByRole("button", { name: "HAPUS AKUN SAYA" }).click();
  await shop.waitForMessage("Berhasil menghapus akun Anda");
  await page.getByRole("tab", { name: "Beranda", selected: true }).waitFor();
  await page.getByRole("tab", { name: "Masuk" }).waitFor();
  assert.equal((await findRequests("GET", "rest/V1/customer/delete")).length, 1);
  await assert.rejects(signIn());
});

journey(
  "Signs the member out when the response to deleting the account is lost",
  async ({ page, signIn, interceptNextRequest }) => {
    await signIn();
    await page.goto("/");
    await page.getByRole("tab", { name: "Akun" }).click();
    await page.getByText("HAPUS AKUN", { exact: true }).click();
    await interceptNextRequest({ path: "rest/V1/customer/delete", cut: true });
    await page.getByRole("button", { name: "HAPUS AKUN SAYA" }).click();
    await page.getByRole("tab", { name: "Masuk" }).waitFor();
  },
);

journey(
  "Asks the member to sign in again when the session has expired",
  async ({ page, signIn, interceptNextRequest, waitForMessage }) => {
    await signIn();
    await page.goto("/");
    await page.getByRole("tab", { name: "Akun" }).click();
    await page.getByText("Daftar Alamat").click();
    await page.getByRole("button", { name: "Jadikan Alamat Utama" }).first().waitFor();
    await interceptNextRequest({ method: "PUT", path: "rest/V1/customers/me", status: 401 });
    await page.getByRole("button", { name: "Jadikan Alamat Utama" }).first().click();
    await waitForMessage("Sesi kamu sudah berakhir. Silakan masuk lagi.");
    await page.getByRole("button", { name: "MASUK" }).waitFor();
  },
);

journey("Keeps the member signed in after a wrong old password", async ({ page, signIn, waitForMessage }) => {
  await signIn();
  await page.goto("/");
  await page.getByRole("tab", { name: "Akun" }).click();
  await page.getByText("Lihat Profil").click();
  await page.getByRole("button", { name: "GANTI PASSWORD" }).click();
  await typeVerificationCode(page, "1234");
  const fields = page.locator("input[type=password]");
  const saveButton = page.getByRole("button", { name: "SIMPAN" });
  for (const [index, password] of ["salah123", "barubaru1", "barubaru1"].entries())
    await fields.nth(index).fill(password);
  await fields.last().press("Enter");
  await waitForMessage("Password lama salah.");
  assert.equal(await page.locator("input:focus").count(), 0, "The keyboard must close, because it can hide the alert.");
  await fields.first().fill("rahasia123");
  await saveButton.click();
  await waitForMessage("Password berhasil diubah.");
  await page.getByText(/^Hi, Budi/).waitFor();
});
