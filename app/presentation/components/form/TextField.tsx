import type { BaseTextInputProps } from "./BaseTextInput";
import { TextInputOptimize, type TextInputOptimizeProps } from "./TextInputOptimize";
import { type FieldProps, getKeyboardNavigationProps, useField } from "./useField";
import type { FormValues } from "./useShopForm";

/** The longest that an e-mail address can be. One that was cut may be somebody else's. */
const MAX_EMAIL_LENGTH = 320;

/** What is typed decides the keyboard, and what the phone or a password manager offers to fill in. */
const KINDS = {
  text: {},
  name: { autoComplete: "name", autoCapitalize: "words" },
  email: { inputMode: "email", autoComplete: "email", lowerText: true, maxLength: MAX_EMAIL_LENGTH },
  /** An e-mail address or a phone number, to sign in with. */
  login: { inputMode: "email", autoComplete: "username", lowerText: true, maxLength: MAX_EMAIL_LENGTH },
  number: { inputMode: "numeric" },
  /** From a message or a letter; the phone offers the one that has just come in. */
  code: { inputMode: "numeric", autoComplete: "one-time-code" },
  postcode: { inputMode: "numeric", autoComplete: "postal-code" },
} satisfies Record<
  string,
  Pick<BaseTextInputProps, "inputMode" | "autoComplete" | "autoCapitalize" | "maxLength"> & { lowerText?: true }
>;

type Props<Values extends FormValues> = FieldProps<Values, string> &
  Omit<TextInputOptimizeProps, "value" | "onValue" | "errMessage" | "placeholder" | "ref"> & {
    label: string;
    kind?: keyof typeof KINDS;
  };

/** A line of text in a form. */
export function TextField<Values extends FormValues>({ form, name, label, kind = "text", ...look }: Props<Values>) {
  const field = useField({ form, name });
  return (
    <TextInputOptimize
      {...KINDS[kind]}
      {...getKeyboardNavigationProps(form, name)}
      {...look}
      ref={field.ref}
      placeholder={label}
      value={field.value}
      onValue={field.change}
      errMessage={field.error}
    />
  );
}
