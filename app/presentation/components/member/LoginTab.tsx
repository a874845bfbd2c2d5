import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { LOGIN_TYPE } from "../../../config/memberConstants";
import type { TavoCustomer } from "../../../domain/member/accountRecords";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { FormColumn } from "../form/FormColumn";
import { PasswordField } from "../form/PasswordField";
import { SubmitButton } from "../form/SubmitButton";
import { TextField } from "../form/TextField";
import { useShopForm } from "../form/useShopForm";
import { getPasswordError, getUserNameError, normalizeUserName } from "./memberFieldErrors";
import { SocialLoginButtons } from "./SocialLoginButtons";
import type { SignInKind } from "./useSignIn";

type Props = {
  /** A member who has just registered. The form starts with the credentials of this member. */
  member?: TavoCustomer;
  onPress: (kind: SignInKind, userName?: string, password?: string) => void;
  isBusy?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

export function LoginTab({ member: newMember, onPress, isBusy, containerStyle }: Props) {
  const form = useShopForm({
    values: { userName: newMember?.email_address ?? "", password: newMember?.password ?? "" },
    checks: { userName: getUserNameError, password: getPasswordError },
    send: ({ userName, password }) => onPress(LOGIN_TYPE.MANUAL_LOGIN, normalizeUserName(userName), password),
    isBusy,
  });
  return (
    <FormColumn style={containerStyle}>
      <SocialLoginButtons onPress={onPress} />
      <View style={styles.field}>
        <TextField form={form} name="userName" kind="login" label={getString("inputPhoneOrEmail")} />
        <TextPrimary fontSize={appDimension.Font.MiniX} color={appColor.Hex.Hex00000099} marginTop={3}>
          {getString("examplePhoneNumber")}
        </TextPrimary>
      </View>
      <PasswordField form={form} name="password" label={getString("inputPassword")} marginTop={24} />
      <Touchable
        accessibilityRole="link"
        hitSlop={12}
        style={styles.forgotten}
        onPress={() => NavigationController.navigate(Routes.ForgotPassword)}
      >
        <TextPrimary fontSize={appDimension.Font.Small} textDecorationLine="underline">
          {getString("forgotPassword").toUpperCase()}
        </TextPrimary>
      </Touchable>
      <SubmitButton form={form} title={getString("signIn").toUpperCase()} marginTop={16} />
    </FormColumn>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: 38 },
  forgotten: { alignSelf: "flex-end", marginTop: appDimension.Spacing.Medium },
});
