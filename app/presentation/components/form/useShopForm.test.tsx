import { act, fireEvent, render, screen, userEvent } from "@testing-library/react-native";
import type { RefObject } from "react";
import { flushPendingWork, testShop } from "../../../data/testShop";
import { PasswordField } from "./PasswordField";
import { PhoneField } from "./PhoneField";
import { SubmitButton } from "./SubmitButton";
import { TextField } from "./TextField";
import { type ShopForm, useShopForm } from "./useShopForm";

const empty = { email: "", phone: { dialCode: "+62", number: "" }, password: "", repeated: "" };

function Registration({ send, form: handle }: { send: () => unknown; form: RefObject<ShopForm<typeof empty> | null> }) {
  const form = useShopForm({
    values: empty,
    optional: ["phone"],
    checks: {
      email: (email) => (email.includes("@") ? undefined : "Bukan email"),
      repeated: (repeated, { password }) => (repeated === password ? undefined : "Tidak sama"),
    },
    send,
  });
  handle.current = form;
  return (
    <>
      <TextField form={form} name="email" kind="email" label="Email" />
      <PhoneField form={form} name="phone" label="Telepon" />
      <PasswordField form={form} name="password" label="Password" isNew />
      <PasswordField form={form} name="repeated" label="Ulangi" isNew />
      <SubmitButton form={form} title="Daftar" />
    </>
  );
}

async function openForm(send: () => unknown, answers = {}) {
  const form: RefObject<ShopForm<typeof empty> | null> = { current: null };
  await render(<Registration send={send} form={form} />, { wrapper: testShop(answers).wrapper });
  return {
    form,
    type: (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text),
    press: () => fireEvent.press(screen.getByRole("button", { name: "Daftar" })),
  };
}

test("nothing is sent before each field is right, and a field follows the one that it depends on", async () => {
  const send = jest.fn();
  const { type, press } = await openForm(send);
  await press();
  expect(screen.getAllByText("Wajib Diisi")).toHaveLength(3);

  await type("Email", "Sari");
  await type("Password", "rahasia");
  await type("Ulangi", "rahasia'1");
  expect(screen.getByText("Bukan email")).toBeOnTheScreen();
  expect(screen.getByText("Tidak sama")).toBeOnTheScreen();

  await type("Email", "Sari@Toko.id ");
  await type("Password", "rahasia'1");
  expect(screen.queryByText("Tidak sama")).toBeNull();
  await press();
  expect(send).toHaveBeenCalledWith({ ...empty, email: "sari@toko.id", password: "rahasia'1", repeated: "rahasia'1" });
});

test("a form is sent once at a time, and a refusal keeps what was typed", async () => {
  let refuse = () => {};
  const send = jest.fn(() => new Promise<void>((resolve) => (refuse = resolve)));
  const { form, type, press } = await openForm(send);
  await type("Email", "sari@toko.id");
  await type("Telepon", "0812");
  await type("Password", "rahasia");
  await type("Ulangi", "rahasia");
  await act(() => {
    form.current?.submit();
    form.current?.submit();
  });
  expect(send).toHaveBeenCalledTimes(1);

  await act(() => {
    refuse();
    form.current?.setFieldError("email", "Email sudah terdaftar");
  });
  expect(screen.getByText("Email sudah terdaftar")).toBeOnTheScreen();
  expect(screen.getByDisplayValue("0812")).toBeOnTheScreen();
  await press();
  expect(send).toHaveBeenCalledTimes(2);
});

function Incomplete() {
  const form = useShopForm({ values: { email: "", floor: "" }, send: () => {} });
  return (
    <>
      <TextField form={form} name="email" label="Email" />
      <SubmitButton form={form} title="Daftar" />
    </>
  );
}

test("a form that lacks a field on the page names it to its developer", async () => {
  await render(<Incomplete />, { wrapper: testShop({}).wrapper });
  await fireEvent.changeText(screen.getByLabelText("Email"), "sari@toko.id");
  await expect(fireEvent.press(screen.getByRole("button", { name: "Daftar" }))).rejects.toThrow("floor");
});

test("a foreign number can be entered also when the start could not load the countries", async () => {
  const countries = [{ value: 65, dial_code: "+65", name: "Singapura", code: "SG" }];
  const { form } = await openForm(jest.fn(), { "GET rest/V1/customer/country-codes": countries });
  await fireEvent.press(screen.getByLabelText(/\+62$/));
  await act(flushPendingWork);
  await fireEvent.press(screen.getByText("+65 - Singapura"));
  expect(form.current?.getValues().phone.dialCode).toBe("+65");
});

test("a long e-mail address is not cut", async () => {
  await openForm(jest.fn());
  const address = "pelanggan.setia.kelvanti@perusahaan-besar.co.id";
  await userEvent.type(screen.getByLabelText("Email"), address);
  expect(screen.getByDisplayValue(address)).toBeOnTheScreen();
});
