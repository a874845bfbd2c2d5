import "../platform/testServices";
import type { ChildProcess } from "node:child_process";
import { render, screen, waitFor } from "@testing-library/react-native";
import { NativeModules } from "react-native";
import { signOut } from "../data/signOut";
import { App } from "./App";
import { prefetchScreens } from "./lazyScreens";
import { enterText, setUpTestPhone, startStandInBackEnd, tapElement, waitForText } from "./testPhone";

jest.setTimeout(120_000);

let standIn: ChildProcess;
beforeAll(async () => {
  standIn = await startStandInBackEnd();
  setUpTestPhone();
  // Load all screens before the tests. Otherwise the first test would spend most of its time on compiling them.
  await prefetchScreens();
});
afterEach(() => signOut());
afterAll(() => standIn.kill());

async function enterAddress() {
  await enterText("Nama Anda", "Budi Santoso");
  await enterText("Nomor Handphone*", "081311112222");
  await enterText("Alamat Pengiriman", "Jl. Braga No. 12");
  for (const option of [/^Provinsi/, "Jawa Barat", /^Kota/, "Bandung", /^Kecamatan/, "Coblong"])
    await tapElement(option);
  await enterText("Kode Pos", "40111");
  await tapElement("Simpan");
}

async function placeOrder() {
  await tapElement("Pilih Metode Lain");
  await tapElement("Transfer Virtual Account");
  await tapElement(/BCA Virtual Account/, "radio");
  await tapElement("Bayar sekarang");
  await waitForText("Menunggu Pembayaran");
}

test("a guest orders a watch, and still sees how to pay after a restart and a registration with Google", async () => {
  const app = await render(<App />);
  await tapElement(/Jam Tangan Pria/);
  await tapElement("Tambah");
  await tapElement("Ke Keranjang");
  await tapElement("Belanja Sekarang");
  await tapElement(/Belanja sebagai tamu/, "radio");
  await enterText("Email*", "budi@mail.co");
  await tapElement("LANJUTKAN SEBAGAI TAMU");
  await tapElement("Tambah Alamat Baru");
  await enterText("Alias / Label Alamat", "Rumah");
  await enterAddress();
  await tapElement(/Syarat/, "checkbox");
  await placeOrder();
  await app.unmount();
  // Phones can recreate the application's window without restarting the scripts, so render it again.
  await render(<App />);
  await waitForText("Menunggu Pembayaran");
  await tapElement("BUAT AKUN");
  await tapElement("Google");
  await waitFor(() => screen.getByDisplayValue("Budi"), { timeout: 20_000 });
  await enterText("Nomor Handphone*", "081311112223");
  await tapElement(/Syarat/, "checkbox");
  await tapElement("DAFTAR");
  for (const [index, digit] of [..."1234"].entries()) await enterText(`Digit ${index + 1}`, digit);
  await waitForText(/^\+\d+ Kelvanti Rewards Poin$/);
  await tapElement("Lanjut Belanja");
  await waitFor(() => expect(screen.queryByText("Menunggu Pembayaran")).toBeNull());
  const { NativeRNFBTurboAnalytics, NativeRNFBTurboPerf, RNAppsFlyer, YMChat } = NativeModules;
  const price = { currency: "IDR", value: expect.any(Number) };
  expect(NativeRNFBTurboAnalytics.logEvent).toHaveBeenCalledWith("purchase", expect.objectContaining(price));
  const revenue = { af_currency: "IDR", af_revenue: expect.any(Number) };
  expect(RNAppsFlyer.logEventWithPromise).toHaveBeenCalledWith("af_purchase", expect.objectContaining(revenue));
  expect(NativeRNFBTurboPerf.stopHttpMetric).toHaveBeenCalled();
  // The back end saves "." as the last name of members who have none.
  expect(YMChat.setPayload).toHaveBeenCalledWith({ name: "Budi." });
});

test("a member adds an address and places an order", async () => {
  await render(<App />);
  await tapElement("Masuk", "tab");
  await tapElement("MASUK");
  await enterText("Nomor Handphone / Email", "budi@contoh.id");
  await enterText("Password (minimal 8 karakter)", "rahasia123");
  await tapElement("MASUK");
  await tapElement("Akun", "tab");
  await tapElement("Daftar Alamat");
  await tapElement("Tambah Alamat");
  await enterAddress();
  await waitForText(/Jl. Braga/);
  await tapElement("Kembali");
  await tapElement("Keranjang", "tab");
  await tapElement("Belanja Sekarang");
  await placeOrder();
});
