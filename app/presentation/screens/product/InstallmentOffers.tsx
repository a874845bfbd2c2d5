import { memo, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAppSelector } from "../../../data/store";
import { useLoad } from "../../../data/useLoad";
import { formatRupiah } from "../../../domain/formatRupiah";
import { getAtomeDetail, getKredivoDetail } from "../../../state/checkout";
import { selectStoreConfig } from "../../../state/general";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import type { Drawing } from "../../../theme/Drawing";
import { getString } from "../../../theme/getString";
import { Heading } from "../../components/base/Heading";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { PaymentSimulation } from "./PaymentSimulation";
import { atomePayments, atomePlan, isOn, kredivoPayments, kredivoPlans, type Payment } from "./productOffers";

const { KredivoIcon, AtomeIcon } = appImage.PaymentMethod;

/** What the product costs per month with the pay-later services. */
export const InstallmentOffers = memo(function InstallmentOffers({ productId }: { productId: number }) {
  const switches = useAppSelector((state) => selectStoreConfig(state).data?.[0]?.extension_attributes);
  const kredivo = useLoad(getKredivoDetail, isOn(switches?.enable_kredivo_installment) ? productId : undefined).data;
  const atome = useLoad(getAtomeDetail, isOn(switches?.enable_atome_installment) ? productId : undefined).data;
  const [simulated, setSimulated] = useState<{ Logo: Drawing; payments: Payment[] }>();
  const plans = useMemo(() => kredivoPlans(kredivo), [kredivo]);
  const [shortest] = plans;
  const plan = atomePlan(atome);
  if (!shortest?.id && !plan) return null;
  return (
    <View style={styles.block}>
      <Heading fontSize={appDimension.Font.Small}>{getString("payment_title")}</Heading>
      {shortest?.id && (
        <Offer
          Logo={KredivoIcon}
          plan={`${shortest.tenure === 1 ? shortest.name : times(shortest.tenure)} ${percent(shortest.interest_rate)}`}
          amount={shortest.monthly_installment}
          isMonthly={shortest.tenure !== 1}
          onPress={(Logo) => setSimulated({ Logo, payments: kredivoPayments(plans) })}
        />
      )}
      {plan && (
        <Offer
          isMonthly
          Logo={AtomeIcon}
          plan={times(plan.tenor)}
          amount={plan.amount}
          onPress={(Logo) => setSimulated({ Logo, payments: atomePayments(plan) })}
        />
      )}
      {simulated && <PaymentSimulation {...simulated} onClose={() => setSimulated(undefined)} />}
    </View>
  );
});

const percent = (rate = 0) => `${String(rate).replace(".", ",")}%`;
const times = (count: number) => `${count}x ${getString("installment")}`;

type OfferProps = {
  Logo: Drawing;
  plan: string;
  amount?: number;
  isMonthly: boolean;
  onPress: (logo: Drawing) => void;
};

const Offer = ({ Logo, plan, amount, isMonthly, onPress }: OfferProps) => (
  <Touchable style={styles.offer} onPress={() => onPress(Logo)}>
    <Logo />
    <TextPrimary style={styles.text}>
      {`${plan} `}
      <TextPrimary fontWeight="700">{formatRupiah(amount)}</TextPrimary>
      {isMonthly && getString("per_month")}
    </TextPrimary>
    <appImage.Icons.ChevronRightSVG />
  </Touchable>
);

const { Spacing } = appDimension;

const styles = StyleSheet.create({
  block: { gap: Spacing.Small, marginHorizontal: Spacing.Large, marginBottom: Spacing.Large },
  offer: {
    flexDirection: "row",
    alignItems: "center",
    gap: Spacing.Medium,
    minHeight: 52,
    paddingHorizontal: Spacing.Medium,
    borderRadius: 12,
    backgroundColor: appColor.Hex.HexF7F7F7,
  },
  text: { flex: 1 },
});
