import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { FieldError } from "../../components/form/FieldError";
import { TermsLinks } from "../../components/member/ConsentField";
import { consentProblem } from "../../components/member/signInChecks";

type Props = {
  /** A member has agreed before; a guest ticks the box for each order. */
  isMember: boolean;
  hasAccepted: boolean;
  isMissed: boolean;
  onChange: (hasAccepted: boolean) => void;
};

export function TermsBlock({ isMember, hasAccepted, isMissed, onChange }: Props) {
  const Box = hasAccepted ? appImage.Icons.BlackCheck : appImage.Icons.EmptyCheck;
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        {!isMember && (
          <Touchable
            accessibilityRole="checkbox"
            accessibilityLabel="Syarat & Ketentuan dan Kebijakan Privasi"
            aria-checked={hasAccepted}
            hitSlop={12}
            style={isMissed && styles.missed}
            onPress={() => onChange(!hasAccepted)}
          >
            <Box width={18} height={18} />
          </Touchable>
        )}
        <TextPrimary style={styles.text} onPress={isMember ? undefined : () => onChange(!hasAccepted)}>
          {AGREED}
          <TermsLinks />
        </TextPrimary>
      </View>
      <FieldError text={isMissed ? consentProblem(hasAccepted) : undefined} />
    </View>
  );
}

const AGREED = "Dengan berbelanja, saya setuju dengan ";

const styles = StyleSheet.create({
  block: {
    gap: appDimension.Spacing.Small,
    padding: appDimension.Spacing.Large,
    borderRadius: 16,
    backgroundColor: appColor.White,
  },
  row: { flexDirection: "row", alignItems: "flex-start", gap: appDimension.Spacing.Small },
  missed: { outlineColor: "red", outlineWidth: 1, outlineStyle: "solid", borderRadius: 3 },
  text: { flex: 1, lineHeight: 18 },
});
