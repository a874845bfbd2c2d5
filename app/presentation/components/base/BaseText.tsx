import type { Ref } from "react";
import { type HostInstance, Platform, type PressableProps, Text, type TextProps } from "react-native";
import { fontScale } from "../../../platform/fontScale";
import { withPoppinsFont } from "./withPoppinsFont";

export type BaseTextProps = TextProps & { ref?: Ref<HostInstance> };

/** Every text of the shop: Poppins, at the size that the layout was drawn for. */
export function BaseText({ style, numberOfLines = 0, ...rest }: BaseTextProps) {
  const keys = Platform.OS === "web" && rest.accessibilityRole === "link" ? { onKeyDown: clickOnEnter } : undefined;
  // A text that may take several lines needs more of them for larger letters.
  const lines = numberOfLines > 1 ? Math.ceil(numberOfLines * fontScale) : numberOfLines;
  return <Text allowFontScaling={false} numberOfLines={lines} {...keys} {...rest} style={withPoppinsFont(style)} />;
}

/** Browsers don't know by themselves that a part of a text is a link. */
const clickOnEnter: PressableProps["onKeyDown"] = (event) => {
  if (event.nativeEvent.key === "Enter") (event.currentTarget as unknown as HTMLElement).click();
};
