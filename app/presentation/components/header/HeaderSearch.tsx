import { useEffect, useEffectEvent, useRef } from "react";
import { KEYBOARD_TYPE } from "../../../config/returnKeyConstants";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { useWindowWidth } from "../base/windowSize";
import { SearchTextInput } from "../form/SearchTextInput";
import { BACK_BUTTON_SIZE } from "./AppHeaderBackImage";

type Props = {
  /** Called whenever the text changes. */
  inputAliasSearch?: (text: string) => void;
  /** The keyboard's search key passes the text. The magnifier doesn't. */
  pressSearchKeyboard?: (text?: string) => void;
  currentValue?: string;
};

/**
 * On a slow connection, the header appears before the screen. It keeps the shopper's input until the screen is ready.
 */
export function HeaderSearch({ inputAliasSearch, pressSearchKeyboard, currentValue }: Props) {
  const earlyInput = useRef({ text: "", isSubmitted: false });
  const submit = (text?: string) => {
    if (pressSearchKeyboard) pressSearchKeyboard(text);
    else earlyInput.current.isSubmitted = true;
  };
  const passOnEarlyInput = useEffectEvent(() => {
    const { text, isSubmitted } = earlyInput.current;
    if (text) inputAliasSearch?.(text);
    if (isSubmitted) submit(text);
  });
  const isScreenReady = pressSearchKeyboard !== undefined;
  useEffect(() => {
    if (isScreenReady) passOnEarlyInput();
  }, [isScreenReady]);

  return (
    <SearchTextInput
      autoFocus
      width={useWindowWidth() - BACK_BUTTON_SIZE - appDimension.Spacing.Large}
      placeholder={getString("searchProduct")}
      returnKeyType={KEYBOARD_TYPE.CROSS_PLATFORM.SEARCH}
      maxLength={150}
      value={currentValue}
      callBackValue={(text) => {
        if (!isScreenReady) earlyInput.current.text = text;
        inputAliasSearch?.(text);
      }}
      onSubmitEditing={({ nativeEvent }) => submit(nativeEvent.text)}
      pressIconSearch={() => submit()}
    />
  );
}
