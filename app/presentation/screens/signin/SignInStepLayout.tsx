import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../../components/base/TextPrimary";
import { FormColumn } from "../../components/form/FormColumn";
import { FormScrollView } from "../../components/form/FormScrollView";

type Props = {
  instructions?: string;
  children: ReactNode;
};

export const SignInStepLayout = ({ instructions, children }: Props) => (
  <FormScrollView style={styles.screen} contentContainerStyle={styles.content}>
    <FormColumn>
      {instructions && (
        <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="300" textAlign="center">
          {instructions}
        </TextPrimary>
      )}
      {children}
    </FormColumn>
  </FormScrollView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  content: { paddingVertical: 40 },
});
