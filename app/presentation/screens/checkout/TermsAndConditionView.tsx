import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Checkbox } from "../../components/form/Checkbox";
import { FieldError } from "../../components/form/FieldError";
import { useFieldErrorProps } from "../../components/form/useFieldError";
import { TermsLinks } from "../../components/member/ConsentField";

type Props = {
  /** Members see no checkbox, because they accepted the terms when they registered. */
  isMember: boolean;
  hasAccepted: boolean;
  errorMessage?: string;
  onChange: (hasAccepted: boolean) => void;
};

/** Only guests must tick a box, because members accepted the terms when they registered. */
export function TermsAndConditionView({ isMember, hasAccepted, errorMessage, onChange }: Props) {
  const { invalidProps, errorProps } = useFieldErrorProps(errorMessage);
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        {!isMember && (
          <Checkbox
            label={getString("termsAndPrivacy")}
            isChecked={hasAccepted}
            invalidProps={invalidProps}
            onChange={onChange}
          />
        )}
        <TextPrimary style={styles.text} onPress={isMember ? undefined : () => onChange(!hasAccepted)}>
          {getString("byShopping")}
          <TermsLinks />
        </TextPrimary>
      </View>
      <FieldError {...errorProps} isLive />
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    gap: appDimension.Spacing.Small,
    padding: appDimension.Spacing.Large,
    borderRadius: 16,
    backgroundColor: appColor.White,
  },
  row: { flexDirection: "row", alignItems: "flex-start", gap: appDimension.Spacing.Small },
  text: { flex: 1, lineHeight: 18 },
});
