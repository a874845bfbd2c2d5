import { useEffect, useEffectEvent, useRef } from "react";
import { KEYBOARD_TYPE } from "../../../config/returnKeyConstants";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { useWindowWidth } from "../base/windowSize";
import { removeQuotesAndAngleBrackets } from "../form/removeQuotesAndAngleBrackets";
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
 * On a slow connection, the header appears before the screen:
 * 1. The shopper types and submits "dress". The callbacks are still missing, so `earlyInput` keeps the text.
 * 2. The screen is ready and passes the callbacks. The header calls both with "dress".
 */
export function HeaderSearch({ inputAliasSearch: onChangeText, pressSearchKeyboard: onSubmit, currentValue }: Props) {
  const earlyInput = useRef({ text: "", isSubmitted: false });
  const isScreenReady = onSubmit !== undefined;
  const passOnEarlyInput = useEffectEvent(() => {
    const { text, isSubmitted } = earlyInput.current;
    if (text) onChangeText?.(text);
    if (isSubmitted) onSubmit?.(text);
  });
  useEffect(() => {
    if (isScreenReady) passOnEarlyInput();
  }, [isScreenReady]);

  const changeText = (text: string) => {
    earlyInput.current.text = text;
    onChangeText?.(text);
  };
  const submit = (text?: string) => {
    earlyInput.current.isSubmitted = true;
    onSubmit?.(text);
  };
  return (
    <SearchTextInput
      autoFocus
      width={useWindowWidth() - BACK_BUTTON_SIZE - appDimension.Spacing.Large}
      placeholder={getString("searchProduct")}
      returnKeyType={KEYBOARD_TYPE.CROSS_PLATFORM.SEARCH}
      maxLength={150}
      value={currentValue}
      callBackValue={changeText}
      onSubmitEditing={({ nativeEvent }) => submit(removeQuotesAndAngleBrackets(nativeEvent.text))}
      // The screen then searches for the last text that `onChangeText` has passed to it.
      pressIconSearch={() => submit()}
    />
  );
}
