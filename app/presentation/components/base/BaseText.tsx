import type { Ref } from "react";
import { type HostInstance, Platform, type PressableProps, Text, type TextProps } from "react-native";
import { fontScale } from "../../../platform/fontScale";
import { withPoppinsFont } from "./withPoppinsFont";

export type BaseTextProps = TextProps & { ref?: Ref<HostInstance> };

/** A text in the Poppins font that ignores the phone's font size setting. */
export function BaseText({ style, numberOfLines = 0, ...rest }: BaseTextProps) {
  const isWebLink = Platform.OS === "web" && rest.accessibilityRole === "link";
  const keyboardProps = isWebLink ? { onKeyDown: clickOnEnter } : undefined;
  // Browsers always apply their font size setting, so a text of several lines can need more lines there.
  const scaledLineCount = numberOfLines > 1 ? Math.ceil(numberOfLines * fontScale) : numberOfLines;
  return (
    <Text
      allowFontScaling={false}
      numberOfLines={scaledLineCount}
      {...keyboardProps}
      {...rest}
      style={withPoppinsFont(style)}
    />
  );
}

/** Lets the Enter key open a link. In browsers, a text with the role "link" only reacts to clicks. */
const clickOnEnter: PressableProps["onKeyDown"] = (event) => {
  if (event.nativeEvent.key === "Enter") (event.currentTarget as unknown as HTMLElement).click();
};
