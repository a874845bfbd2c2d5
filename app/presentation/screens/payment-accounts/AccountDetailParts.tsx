import type { ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import type { Drawing } from "../../../theme/Drawing";
import { TextButtonNormal } from "../../components/base/TextButtonNormal";
import { TextPrimary } from "../../components/base/TextPrimary";

type Props = { logo: Drawing; children: ReactNode };

export const AccountDetailLayout = ({ logo: Logo, children }: Props) => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    <Logo width={72} height={48} />
    {children}
  </ScrollView>
);

export const LabeledValue = ({ label, value }: { label: string; value: string }) => (
  <>
    <TextPrimary color={appColor.Hex.Hex686868} marginTop={appDimension.Spacing.Medium}>
      {label}
    </TextPrimary>
    <TextPrimary fontSize={appDimension.Font.LargeX} fontWeight="500">
      {value}
    </TextPrimary>
  </>
);

type ActionProps = { title: string; isDanger?: boolean; onPress: () => void };

export const AccountActionButton = ({ title, isDanger = false, onPress }: ActionProps) => (
  <TextButtonNormal
    title={title}
    width="100%"
    height={44}
    marginTop={appDimension.Spacing.Large}
    titleWeight="600"
    titleSize={appDimension.Font.Medium}
    colorButton={isDanger ? appColor.Hex.HexE1001E : appColor.White}
    borderColor={isDanger ? appColor.Hex.HexE1001E : appColor.Black}
    colorTitle={isDanger ? appColor.White : appColor.Black}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  page: { backgroundColor: appColor.White },
  content: { alignItems: "center", paddingVertical: 32, paddingHorizontal: appDimension.Spacing.Large },
});
