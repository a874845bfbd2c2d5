import type { ComponentProps } from "react";
import { View } from "react-native";
import { getWindowHeight } from "../base/windowSize";
import { BottomSheet } from "../feedback/BottomSheet";
import { ProviderPage } from "./ProviderPage";

type Props = Omit<ComponentProps<typeof ProviderPage>, "label"> & {
  title: string;
  heightRatio: number;
  onClose: () => void;
};

export const ProviderSheet = ({ title, heightRatio, onClose, ...page }: Props) => (
  <BottomSheet hasCloseButton ignoresOutsideTaps title={title.toUpperCase()} onClose={onClose}>
    <View style={{ height: getWindowHeight() * heightRatio, flexShrink: 1 }}>
      <ProviderPage label={title} {...page} />
    </View>
  </BottomSheet>
);
