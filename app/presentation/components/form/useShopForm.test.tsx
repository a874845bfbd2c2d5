import { act, fireEvent, render, screen, userEvent } from "@testing-library/react-native";
import type { RefObject } from "react";
import { flushPendingWork, testShop } from "../../../data/testShop";
import { PasswordField } from "./PasswordField";
import { PhoneField } from "./PhoneField";
import { SubmitButton } from "./SubmitButton";
import { TextField } from "./TextField";
import { type ShopForm, useShopForm } from "./useShopForm";

const emptyValues = { email: "", phone: { dialCode: "+62", number: "" }, password: "", repeated: "" };

type RegistrationProps = { send: () => unknown; formRef: RefObject<ShopForm<typeof emptyValues> | null> };

function Registration({ send, formRef }: RegistrationProps) {
  const form = useShopForm({
    values: emptyValues,
    optional: ["phone"],
    checks: {
      email: (email) => (email.includes("@") ? undefined : "Bukan email"),
      repeated: (repeated, { password }) => (repeated === password ? undefined : "Tidak sama"),
    },
    send,
  });
  formRef.current = form;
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

async function openForm(send: () => unknown, responses = {}) {
  const formRef: RegistrationProps["formRef"] = { current: null };
  await render(<Registration send={send} formRef={formRef} />, { wrapper: testShop(responses).wrapper });
  return {
    formRef,
    type: (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text),
    submit: () => fireEvent.press(screen.getByRole("button", { name: "Daftar" })),
  };
}

test("sends only valid, cleaned values, and checks the repeated password again when the password changes", async () => {
  const send = jest.fn();
  const passwordWithQuote = "rahasia'1";
  const { type, submit } = await openForm(send);
  await submit();
  expect(screen.getAllByText("Wajib Diisi")).toHaveLength(3);

  await type("Email", "Sari");
  await type("Password", "rahasia");
  await type("Ulangi", passwordWithQuote);
  expect(screen.getByText("Bukan email")).toBeOnTheScreen();
  expect(screen.getByText("Tidak sama")).toBeOnTheScreen();

  await type("Email", "Sari@Toko.id ");
  await type("Password", passwordWithQuote);
  expect(screen.queryByText("Tidak sama")).toBeNull();
  await submit();
  expect(send).toHaveBeenCalledWith({
    ...emptyValues,
    email: "sari@toko.id",
    password: passwordWithQuote,
    repeated: passwordWithQuote,
  });
});

test("sends the form only once at a time, and keeps the typed values after an error", async () => {
  let finishRequest = () => {};
  const send = jest.fn(() => new Promise<void>((resolve) => (finishRequest = resolve)));
  const { formRef, type, submit } = await openForm(send);
  await type("Email", "sari@toko.id");
  await type("Telepon", "0812");
  await type("Password", "rahasia");
  await type("Ulangi", "rahasia");
  await act(() => {
    formRef.current?.submit();
    formRef.current?.submit();
  });
  expect(send).toHaveBeenCalledTimes(1);

  await act(() => {
    finishRequest();
    formRef.current?.setFieldError("email", "Email sudah terdaftar");
  });
  expect(screen.getByText("Email sudah terdaftar")).toBeOnTheScreen();
  expect(screen.getByDisplayValue("0812")).toBeOnTheScreen();
  await submit();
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

test("throws an error with the name of a required field that isn't on the screen", async () => {
  await render(<Incomplete />, { wrapper: testShop({}).wrapper });
  await fireEvent.changeText(screen.getByLabelText("Email"), "sari@toko.id");
  await expect(fireEvent.press(screen.getByRole("button", { name: "Daftar" }))).rejects.toThrow("floor");
});

test("loads the countries when the shopper opens their list, if they are missing", async () => {
  const countries = [{ value: 65, dial_code: "+65", name: "Singapura", code: "SG" }];
  const { formRef } = await openForm(jest.fn(), { "GET rest/V1/customer/country-codes": countries });
  await fireEvent.press(screen.getByLabelText(/\+62$/));
  await act(flushPendingWork);
  await fireEvent.press(screen.getByText("+65 - Singapura"));
  expect(formRef.current?.getValues().phone.dialCode).toBe("+65");
});

test("doesn't truncate a long e-mail address", async () => {
  await openForm(jest.fn());
  const address = "pelanggan.setia.kelvanti@perusahaan-besar.co.id";
  await userEvent.type(screen.getByLabelText("Email"), address);
  expect(screen.getByDisplayValue(address)).toBeOnTheScreen();
});
