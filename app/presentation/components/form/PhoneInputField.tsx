import { useState } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { DEFAUT_PREFIX } from "../../../config/memberConstants";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { cleanTyped } from "./cleanTyped";
import { fieldFrame } from "./fieldFrame";
import { PhoneBox } from "./PhoneBox";

type Props = {
  /** Both are taken once: the field then keeps what the shopper enters. */
  defaultPrefix?: string;
  defaultPhoneNumber?: string;
  onTextChange?: (phoneNumber: string, dialCode: string, fullNumber: string) => void;
  maxLength?: number;
  placeholder?: string;
  /** Lets the caller choose the title and its colour. */
  titleVisible?: boolean;
  title?: string;
  titleColor?: string;
  warningText?: string;
  /** The look of the address form. */
  addAddressScreen?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The phone field of the address form and of the wallets. */
export function PhoneInputField({
  defaultPrefix,
  defaultPhoneNumber = "",
  onTextChange,
  maxLength = 15,
  placeholder = getString("inputPhone"),
  titleVisible = false,
  title,
  titleColor = appColor.Hex.Hex00000099,
  warningText = getString("examplePhoneNumber"),
  addAddressScreen = false,
  containerStyle,
}: Props) {
  const [dialCode, setDialCode] = useState(defaultPrefix || DEFAUT_PREFIX);
  const [phoneNumber, setPhoneNumber] = useState(defaultPhoneNumber);
  const shownTitle = (titleVisible && title) || getString("phoneNumber");

  const change = (number: string, code: string) => {
    setPhoneNumber(number);
    setDialCode(code);
    onTextChange?.(number, code, code + number);
  };

  return (
    <View style={containerStyle}>
      {titleVisible ? (
        <TextPrimary color={titleColor} marginBottom={3}>
          {shownTitle}
        </TextPrimary>
      ) : (
        <TextPrimary
          fontWeight="600"
          color={addAddressScreen ? appColor.Black : appColor.Hex.Hex00000099}
          marginBottom={3}
        >
          {shownTitle}
        </TextPrimary>
      )}
      <PhoneBox
        accessibilityLabel={shownTitle}
        frame={fieldFrame(false, false)}
        height={addAddressScreen ? 40 : 45}
        borderRadius={addAddressScreen ? 16 : 0}
        dialCode={dialCode}
        onDialCode={(code) => change(phoneNumber, code)}
        value={phoneNumber}
        placeholder={placeholder}
        maxLength={maxLength}
        onChangeText={(text) => change(cleanTyped(text), dialCode)}
      />
      <TextPrimary fontSize={appDimension.Font.MiniX} color={appColor.Hex.Hex00000099} marginTop={3}>
        {warningText}
      </TextPrimary>
    </View>
  );
}
