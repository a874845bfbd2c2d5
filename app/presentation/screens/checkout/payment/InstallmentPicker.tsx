import { useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import type { KredivoPaymentOption } from "../../../../domain/payment/checkoutRecords";
import { appColor } from "../../../../theme/appColor";
import { appDimension } from "../../../../theme/appDimension";
import { appImage } from "../../../../theme/appImage";
import { getString } from "../../../../theme/getString";
import { TextPrimary } from "../../../components/base/TextPrimary";
import { Touchable } from "../../../components/base/Touchable";
import { Notice } from "../../../components/feedback/Notice";
import { isInstallmentPlanAvailable } from "./choiceRules";

type Props = {
  plans: { data?: readonly KredivoPaymentOption[]; error?: unknown; reload: () => void };
  chosenId?: string;
  onChoose: (id: string) => void;
};

export function InstallmentPicker({ plans: { data: plans, error, reload }, chosenId, onChoose }: Props) {
  const [isOpen, setOpen] = useState(false);
  if (error) return <Notice isError text={getString("pageNotLoaded")} onRetry={reload} />;
  if (!plans) return <ActivityIndicator color={appColor.Hex.HexA1A1A1} />;

  const chosen = plans.find(({ id }) => id === chosenId);
  const canChoose = plans.some(isInstallmentPlanAvailable);
  const Arrow = isOpen ? appImage.Icons.ChevronUpSVG : appImage.Icons.ChevronDownSVG;
  return (
    <View style={styles.picker}>
      <TextPrimary>{getString("installmentWithoutCredit")}</TextPrimary>
      <Touchable aria-expanded={isOpen} disabled={!canChoose} style={styles.field} onPress={() => setOpen(!isOpen)}>
        <TextPrimary
          fontSize={appDimension.Font.Medium}
          fontWeight={chosen && "600"}
          color={canChoose ? undefined : appColor.Hex.HexA1A1A1}
          style={styles.text}
        >
          {chosen?.title ?? getString("selectKredivoOptions")}
        </TextPrimary>
        <Arrow />
      </Touchable>
      {isOpen &&
        plans.map((plan) => (
          <PlanOption
            key={plan.id}
            plan={plan}
            isChosen={plan.id === chosenId}
            onPress={() => {
              setOpen(false);
              onChoose(plan.id);
            }}
          />
        ))}
      {!canChoose && <Notice isError text={getString("kredivoInfo")} />}
    </View>
  );
}

type PlanOptionProps = { plan: KredivoPaymentOption; isChosen: boolean; onPress: () => void };

const PlanOption = ({ plan, isChosen, onPress }: PlanOptionProps) => {
  const { title, interest_rate, message } = plan;
  const isAvailable = isInstallmentPlanAvailable(plan);
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isChosen}
      disabled={!isAvailable}
      style={styles.plan}
      onPress={onPress}
    >
      <View style={styles.text}>
        <TextPrimary fontSize={appDimension.Font.Medium} color={isAvailable ? undefined : appColor.Hex.HexA1A1A1}>
          {title}
        </TextPrimary>
        {Boolean(interest_rate) && <TextPrimary color={appColor.Hex.Hex686868}>{interest_rate}</TextPrimary>}
        {Boolean(message) && <TextPrimary color={appColor.Hex.HexE02020}>{message}</TextPrimary>}
      </View>
      {isAvailable && (isChosen ? <appImage.Icons.RadioCheck /> : <appImage.Icons.RadioEmpty />)}
    </Touchable>
  );
};

const line = { borderBottomWidth: 1, borderColor: appColor.Hex.HexE5E5E5 };

const styles = StyleSheet.create({
  picker: { gap: 4 },
  field: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 44, ...line },
  plan: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 48, paddingVertical: 8, ...line },
  text: { flex: 1 },
});
