import type { ComponentProps, ReactNode } from "react";
import { View } from "react-native";
import { getWindowHeight } from "../base/windowSize";
import { BottomSheet } from "../feedback/BottomSheet";
import { ProviderPage } from "./ProviderPage";

type Props = Omit<ComponentProps<typeof ProviderPage>, "label"> & {
  title: string;
  /** How much of the window's height the page takes. */
  heightRatio: number;
  /** The cross and the back key. */
  onClose: () => void;
  /** A dialog: on a phone only what a sheet holds can lie over it. */
  children?: ReactNode;
};

/** A provider's page on a sheet over the checkout. It is open for as long as it is drawn. */
export const ProviderSheet = ({ title, heightRatio, onClose, children, ...page }: Props) => (
  <BottomSheet ignoresOutsideTaps title={title.toUpperCase()} onClose={onClose} onPressHeader={onClose}>
    <View style={{ height: getWindowHeight() * heightRatio, flexShrink: 1 }}>
      <ProviderPage label={title} {...page} />
    </View>
    {children}
  </BottomSheet>
);
