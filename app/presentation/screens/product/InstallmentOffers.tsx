import { memo, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAppSelector } from "../../../data/store";
import { useLoad } from "../../../data/useLoad";
import { formatRupiah } from "../../../domain/formatRupiah";
import type { KredivoPlan } from "../../../domain/payment/checkoutRecords";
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
import {
  findAtomePlan,
  formatAtomeInstallments,
  formatKredivoInstallments,
  getSortedKredivoPlans,
  type InstallmentRow,
  isSinglePayment,
} from "./productOffers";

const { KredivoIcon, AtomeIcon } = appImage.PaymentMethod;

export const InstallmentOffers = memo(function InstallmentOffers({ productId }: { productId: number }) {
  const config = useAppSelector((state) => selectStoreConfig(state).data?.[0]?.extension_attributes);
  const hasKredivo = config?.enable_kredivo_installment;
  const hasAtome = config?.enable_atome_installment;
  const kredivo = useLoad(hasKredivo ? getKredivoDetail : undefined, productId).data;
  const atome = useLoad(hasAtome ? getAtomeDetail : undefined, productId).data;
  const [simulation, setSimulation] = useState<{ Logo: Drawing; installments: InstallmentRow[] }>();
  const kredivoPlans = useMemo(() => getSortedKredivoPlans(kredivo), [kredivo]);
  const [shortestKredivoPlan] = kredivoPlans;
  const atomePlan = findAtomePlan(atome);
  if (!shortestKredivoPlan?.id && !atomePlan) return null;
  return (
    <View style={styles.block}>
      <Heading fontSize={appDimension.Font.Small}>{getString("payment_title")}</Heading>
      {shortestKredivoPlan?.id && (
        <InstallmentOffer
          Logo={KredivoIcon}
          plan={formatKredivoPlan(shortestKredivoPlan)}
          amount={shortestKredivoPlan.monthly_installment}
          isMonthly={!isSinglePayment(shortestKredivoPlan)}
          onPress={() => setSimulation({ Logo: KredivoIcon, installments: formatKredivoInstallments(kredivoPlans) })}
        />
      )}
      {atomePlan && (
        <InstallmentOffer
          isMonthly
          Logo={AtomeIcon}
          plan={formatInstallmentCount(atomePlan.tenor)}
          amount={atomePlan.amount}
          onPress={() => setSimulation({ Logo: AtomeIcon, installments: formatAtomeInstallments(atomePlan) })}
        />
      )}
      {simulation && <PaymentSimulation {...simulation} onClose={() => setSimulation(undefined)} />}
    </View>
  );
});

const formatPercent = (rate = 0) => `${String(rate).replace(".", ",")}%`;
const formatInstallmentCount = (count: number) => `${count}x ${getString("installment")}`;

function formatKredivoPlan(plan: KredivoPlan) {
  const duration = isSinglePayment(plan) ? plan.name : formatInstallmentCount(plan.tenure);
  return `${duration} ${formatPercent(plan.interest_rate)}`;
}

type InstallmentOfferProps = {
  Logo: Drawing;
  plan: string;
  amount?: number;
  isMonthly: boolean;
  onPress: () => void;
};

const InstallmentOffer = ({ Logo, plan, amount, isMonthly, onPress }: InstallmentOfferProps) => (
  <Touchable style={styles.offer} onPress={onPress}>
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
