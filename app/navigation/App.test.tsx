import type { ChildProcess } from "node:child_process";
import { render, screen, waitFor } from "@testing-library/react-native";
import { signOut } from "../data/signOut";
import { socialLogin } from "../platform/socialLogin";
import { App } from "./App";
import { prefetchScreens } from "./lazyScreens";
import { startStandIn, tap, type, waitForText } from "./testPhone";

jest.setTimeout(120_000);

let standIn: ChildProcess;
beforeAll(async () => {
  standIn = await startStandIn();
  // Load all screens before the tests. Otherwise the first test would spend most of its time on compiling them.
  await prefetchScreens();
});
afterEach(() => signOut());
afterAll(() => standIn.kill());

async function enterAddress() {
  await type("Nama Anda", "Budi Santoso");
  await type("Nomor Handphone*", "081311112222");
  await type("Alamat Pengiriman", "Jl. Braga No. 12");
  for (const option of [/^Provinsi/, "Jawa Barat", /^Kota/, "Bandung", /^Kecamatan/, "Coblong"]) await tap(option);
  await type("Kode Pos", "40111");
  await tap("Simpan");
}

async function placeOrder() {
  await tap("Pilih Metode Lain");
  await tap("Transfer Virtual Account");
  await tap(/BCA Virtual Account/, "radio");
  await tap("Bayar sekarang");
  await waitForText("Menunggu Pembayaran");
}

test("a guest orders a watch, and still sees how to pay after a restart and a registration with Google", async () => {
  const window = await render(<App />);
  await tap(/Jam Tangan Pria/);
  await tap("Tambah");
  await tap("Ke Keranjang");
  await tap("Belanja Sekarang");
  await tap(/Belanja sebagai tamu/, "radio");
  await type("Email*", "budi@mail.co");
  await tap("LANJUTKAN SEBAGAI TAMU");
  await tap("Tambah Alamat Baru");
  await type("Alias / Label Alamat", "Rumah");
  await enterAddress();
  await tap(/Syarat/, "checkbox");
  await placeOrder();
  await window.unmount();
  // A phone can recreate the application's window without restarting the application.
  await render(<App />);
  await waitForText("Menunggu Pembayaran");
  const user = { email: "budi@mail.co", name: "Budi" };
  jest.spyOn(socialLogin, "logInWithGoogle").mockResolvedValue({ accessToken: "budi-google", user });
  await tap("BUAT AKUN");
  await tap("Google");
  await waitFor(() => screen.getByDisplayValue("Budi"), { timeout: 20_000 });
  await type("Nomor Handphone*", "081311112223");
  await tap(/Syarat/, "checkbox");
  await tap("DAFTAR");
  for (const [index, digit] of [..."1234"].entries()) await type(`Digit ${index + 1}`, digit);
  await waitForText(/^\+\d+ Kelvanti Rewards Poin$/);
  await tap("Lanjut Belanja");
  await waitFor(() => expect(screen.queryByText("Menunggu Pembayaran")).toBeNull());
});

test("a member adds an address and places an order", async () => {
  await render(<App />);
  await tap("Masuk", "tab");
  await tap("MASUK");
  await type("Nomor Handphone / Email", "budi@contoh.id");
  await type("Password (minimal 8 karakter)", "rahasia123");
  await tap("MASUK");
  await tap("Akun", "tab");
  await tap("Daftar Alamat");
  await tap("Tambah Alamat");
  await enterAddress();
  await waitForText(/Jl. Braga/);
  await tap("Kembali");
  await tap("Keranjang", "tab");
  await tap("Belanja Sekarang");
  await placeOrder();
});
