import type { ComponentProps, ReactNode } from "react";
import { View } from "react-native";
import { getWindowHeight } from "../base/windowSize";
import { BottomSheet } from "../feedback/BottomSheet";
import { ProviderPage } from "./ProviderPage";

type Props = Omit<ComponentProps<typeof ProviderPage>, "label"> & {
  title: string;
  /** How much of the window's height the page takes. */
  share: number;
  /** The cross and the back key. */
  onClose: () => void;
  /** A dialog: on a phone only what a sheet holds can lie over it. */
  children?: ReactNode;
};

/** A provider's page on a sheet over the checkout. It is open for as long as it is drawn. */
export const ProviderSheet = ({ title, share, onClose, children, ...page }: Props) => (
  <BottomSheet isFirm title={title.toUpperCase()} onClose={onClose} onPressHead={onClose}>
    <View style={{ height: getWindowHeight() * share, flexShrink: 1 }}>
      <ProviderPage label={title} {...page} />
    </View>
    {children}
  </BottomSheet>
);
