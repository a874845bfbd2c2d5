import { useState } from "react";
import { appImage } from "../../../theme/appImage";
import { TextField } from "./TextField";
import type { FieldProps } from "./useField";
import type { FormValues } from "./useShopForm";

type Props<Values extends FormValues> = FieldProps<Values, string> & {
  label: string;
  /** Lets the password manager suggest and save a new password. */
  isNew?: boolean;
  marginTop?: number;
};

export function PasswordField<Values extends FormValues>({ isNew = false, ...field }: Props<Values>) {
  const [isVisible, setVisible] = useState(false);
  return (
    <TextField
      {...field}
      maxLength={30}
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete={isNew ? "new-password" : "current-password"}
      secureTextEntry={!isVisible}
      iconSVG={isVisible ? appImage.Icons.EyeOnSVG : appImage.Icons.EyeOffSVG}
      onPressShowPass={() => setVisible(!isVisible)}
    />
  );
}
