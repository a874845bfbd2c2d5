import { useState } from "react";
import { appImage } from "../../../theme/appImage";
import { TextField } from "./TextField";
import type { FieldProps } from "./useField";
import type { FormValues } from "./useShopForm";

type Props<Values extends FormValues> = FieldProps<Values, string> & {
  label: string;
  /** A new one is offered by the password manager, and kept by it. */
  isNew?: boolean;
  marginTop?: number;
};

/** A password in a form: its eye shows what is typed. */
export function PasswordField<Values extends FormValues>({ isNew = false, ...field }: Props<Values>) {
  const [isShown, setShown] = useState(false);
  return (
    <TextField
      {...field}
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
