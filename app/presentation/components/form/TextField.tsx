import { Platform } from "react-native";
import type { BaseTextInputProps } from "./BaseTextInput";
import { TextInputOptimize, type TextInputOptimizeProps } from "./TextInputOptimize";
import { type FieldProps, getEnterKeyProps, useField } from "./useField";
import type { FormValues } from "./useShopForm";

/** With a lower limit, a long address would be cut off, and could then belong to somebody else. */
const MAX_EMAIL_LENGTH = 320;

/**
 * Browsers hide the cursor's position in inputs of the type "email". React Native Web chooses this type for the
 * keyboard "email", but not for "EMAIL", which means the same in HTML.
 */
const EMAIL_KEYBOARD = Platform.select<string>({ web: "EMAIL", default: "email" }) as "email";

const KINDS = {
  text: {},
  name: { autoComplete: "name", autoCapitalize: "words" },
  email: { inputMode: EMAIL_KEYBOARD, autoComplete: "email", lowerText: true, maxLength: MAX_EMAIL_LENGTH },
  /** The e-mail address or phone number with which members sign in. */
  login: { inputMode: EMAIL_KEYBOARD, autoComplete: "username", lowerText: true, maxLength: MAX_EMAIL_LENGTH },
  number: { inputMode: "numeric" },
  /** A code from a letter or a text message. Phones suggest the code from the message. */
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

export function TextField<Values extends FormValues>({
  form,
  name,
  label,
  kind = "text",
  ...inputProps
}: Props<Values>) {
  const field = useField({ form, name });
  return (
    <TextInputOptimize
      {...KINDS[kind]}
      {...getEnterKeyProps(form, name)}
      {...inputProps}
      ref={field.ref}
      placeholder={label}
      value={field.value}
      onValue={field.change}
      errMessage={field.error}
    />
  );
}
