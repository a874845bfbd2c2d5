import { useState } from "react";
import { StyleSheet } from "react-native";
import { clipboard } from "../../../platform/clipboard";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Touchable } from "../base/Touchable";

type Props = {
  text: string;
  /** Name of the copied number for screen readers. */
  label: string;
  onCopied?: () => void;
};

/** Copies a payment number. The icon changes to confirm this. */
export function CopyButton({ text, label, onCopied }: Props) {
  const [isCopied, setCopied] = useState(false);
  const copy = async () => {
    const hasSucceeded = await clipboard.write(text).then(
      () => true,
      () => false,
    );
    if (!hasSucceeded) return;
    setCopied(true);
    onCopied?.();
  };
  return (
    <Touchable
      accessibilityLabel={`${getString(isCopied ? "copied" : "copy")} ${label}`}
      style={styles.button}
      hitSlop={8}
      onPress={copy}
    >
      {isCopied ? <appImage.Icons.TickIconSVG /> : <appImage.Icons.CopySVG />}
    </Touchable>
  );
}

const styles = StyleSheet.create({ button: { width: 32, height: 32, alignItems: "center", justifyContent: "center" } });
