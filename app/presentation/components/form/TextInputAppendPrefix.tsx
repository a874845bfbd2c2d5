import { useEffect, useEffectEvent, useState } from "react";
import { type StyleProp, type TextStyle, View } from "react-native";
import { TEXT_INPUT_TYPE } from "../../../config/inputConstants";
import { DEFAUT_PREFIX } from "../../../config/memberConstants";
import { KEYBOARD_TYPE } from "../../../config/returnKeyConstants";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { getWindowWidth } from "../base/windowSize";
import { cleanTyped } from "./cleanTyped";
import { type FieldType, fieldFrame, type TitlesUp } from "./fieldFrame";
import { PhoneBox } from "./PhoneBox";

type Props = {
  /** Comes back with every report, so that the fields of a form share their handlers. */
  type: FieldType;
  /** Taken once, unlike `value`, which the field follows. */
  prefix?: string;
  value?: string;
  /** Also tells the number that the field begins with. */
  onValue?: (type: FieldType, phoneNumber: string, dialCode: string, fullNumber: string) => void;
  onFocus?: (type: FieldType) => void;
  onBlur?: (type: FieldType) => void;
  hideTitle: TitlesUp;
  /** The field holds a value. */
  booleanTitle?: boolean;
  showMessage?: boolean;
  errMessage?: string;
  /** The dial code can be changed only with this on. */
  isDisableDropdown?: boolean;
  editable?: boolean;
  placeholder?: string;
  maxLength?: number;
  marginTop?: number;
  width?: number;
  valueStyle?: StyleProp<TextStyle>;
};

/** Abroad nobody dials the zero that a local number begins with. */
const dialled = (phoneNumber: string, dialCode: string) =>
  dialCode === DEFAUT_PREFIX ? phoneNumber : phoneNumber.replace(/^0/, "");

/** The phone field of the registration, profile and refund forms. */
export function TextInputAppendPrefix(props: Props) {
  const {
    type,
    prefix,
    value = "",
    onValue,
    onFocus,
    onBlur,
    hideTitle,
    booleanTitle,
    showMessage,
    errMessage,
  } = props;
  const { isDisableDropdown = false, editable, placeholder, maxLength = 15, valueStyle } = props;
  const { marginTop = 0, width = getWindowWidth() - 86 } = props;
  const [dialCode, setDialCode] = useState(prefix || DEFAUT_PREFIX);
  const [given, setGiven] = useState(value);
  const [phoneNumber, setPhoneNumber] = useState(value);

  if (value !== given) {
    setGiven(value);
    setPhoneNumber(value);
  }

  const change = (text: string, code: string) => {
    const number = dialled(cleanTyped(text, type === TEXT_INPUT_TYPE.PASSWORD), code);
    setDialCode(code);
    setPhoneNumber(number);
    onValue?.(type, number, code, code + number);
  };
  const reportFirst = useEffectEvent(() => change(phoneNumber, dialCode));
  useEffect(() => reportFirst(), []);

  return (
    <View style={{ marginTop, width }}>
      <TextPrimary color={appColor.Hex.Hex00000099} marginBottom={3}>
        {getString("phoneNumber")}
      </TextPrimary>
      <PhoneBox
        accessibilityLabel={getString("phoneNumber")}
        frame={fieldFrame(showMessage, hideTitle[type] || booleanTitle)}
        dialCode={dialCode}
        onDialCode={isDisableDropdown ? (code) => change(phoneNumber, code) : undefined}
        value={phoneNumber}
        placeholder={hideTitle[type] ? undefined : placeholder}
        placeholderTextColor={showMessage ? "red" : appColor.Hex.Hex777777}
        maxLength={maxLength}
        editable={editable}
        returnKeyType={KEYBOARD_TYPE.CROSS_PLATFORM.DONE}
        onChangeText={(text) => change(text, dialCode)}
        onFocus={() => onFocus?.(type)}
        onBlur={() => onBlur?.(type)}
        style={valueStyle}
      />
      {errMessage && (
        <TextPrimary color="red" accessibilityLiveRegion="polite">
          {showMessage && errMessage}
        </TextPrimary>
      )}
      <TextPrimary fontSize={appDimension.Font.MiniX} color={appColor.Hex.Hex00000099} marginTop={3}>
        {getString("examplePhoneNumber")}
      </TextPrimary>
    </View>
  );
}
