import { useState } from "react";
import { appImage } from "../../../theme/appImage";
import { TextInputOptimize } from "./TextInputOptimize";
import { type FieldProps, keyboardWay, useField } from "./useField";
import type { FormValues } from "./useShopForm";

type Props<Values extends FormValues> = FieldProps<Values, string> & {
  label: string;
  /** A new one is offered by the password manager, and kept by it. */
  isNew?: boolean;
  width?: number;
  marginTop?: number;
};

/** A password in a form: its eye shows what is typed. */
export function PasswordField<Values extends FormValues>({ form, name, label, isNew = false, ...look }: Props<Values>) {
  const [isShown, setShown] = useState(false);
  const field = useField({ form, name });
  return (
    <TextInputOptimize
      {...keyboardWay(form, name)}
      {...look}
      ref={field.ref}
      placeholder={label}
      value={field.value}
      onValue={field.change}
      errMessage={field.error}
      maxLength={30}
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete={isNew ? "new-password" : "current-password"}
      secureTextEntry={!isShown}
      iconSVG={isShown ? appImage.Icons.EyeOnSVG : appImage.Icons.EyeOffSVG}
      onPressShowPass={() => setShown(!isShown)}
    />
  );
}
