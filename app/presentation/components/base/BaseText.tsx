import type { Ref } from "react";
import { type HostInstance, Platform, type PressableProps, Text, type TextProps } from "react-native";
import { poppins } from "./poppins";

export type BaseTextProps = TextProps & { ref?: Ref<HostInstance> };

/** Every text of the shop: Poppins, at the size that the layout was drawn for. */
export function BaseText({ style, ...rest }: BaseTextProps) {
  const keys = Platform.OS === "web" && rest.accessibilityRole === "link" ? { onKeyDown: followByEnter } : undefined;
  return <Text allowFontScaling={false} {...keys} {...rest} style={poppins(style)} />;
}

/** Browsers don't know by themselves that a part of a text is a link. */
const followByEnter: PressableProps["onKeyDown"] = (event) => {
  if (event.nativeEvent.key === "Enter") (event.currentTarget as unknown as HTMLElement).click();
};
