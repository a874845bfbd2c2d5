import type { ComponentProps, ReactNode } from "react";
import { View } from "react-native";
import { getWindowHeight } from "../base/windowSize";
import { BottomSheet } from "../feedback/BottomSheet";
import { ProviderPage } from "./ProviderPage";

type Props = Omit<ComponentProps<typeof ProviderPage>, "label"> & {
  title: string;
  heightRatio: number;
  onClose: () => void;
  /** A dialog that covers the sheet. On phones, it is only visible if the sheet contains it. */
  children?: ReactNode;
};

export const ProviderSheet = ({ title, heightRatio, onClose, children, ...page }: Props) => (
  <BottomSheet hasCloseButton ignoresOutsideTaps title={title.toUpperCase()} onClose={onClose}>
    <View style={{ height: getWindowHeight() * heightRatio, flexShrink: 1 }}>
      <ProviderPage label={title} {...page} />
    </View>
    {children}
  </BottomSheet>
);
