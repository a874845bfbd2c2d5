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
import {
  findAtomePlan,
  formatAtomeInstallments,
  formatKredivoInstallments,
  getKredivoPlans,
  type InstallmentRow,
  isEnabled,
} from "./productOffers";

const { KredivoIcon, AtomeIcon } = appImage.PaymentMethod;

export const InstallmentOffers = memo(function InstallmentOffers({ productId }: { productId: number }) {
  const switches = useAppSelector((state) => selectStoreConfig(state).data?.[0]?.extension_attributes);
  const kredivo = useLoad(
    getKredivoDetail,
    isEnabled(switches?.enable_kredivo_installment) ? productId : undefined,
  ).data;
  const atome = useLoad(getAtomeDetail, isEnabled(switches?.enable_atome_installment) ? productId : undefined).data;
  const [simulated, setSimulated] = useState<{ Logo: Drawing; installments: InstallmentRow[] }>();
  const plans = useMemo(() => getKredivoPlans(kredivo), [kredivo]);
  const [shortest] = plans;
  const plan = findAtomePlan(atome);
  if (!shortest?.id && !plan) return null;
  return (
    <View style={styles.block}>
      <Heading fontSize={appDimension.Font.Small}>{getString("payment_title")}</Heading>
      {shortest?.id && (
        <InstallmentOffer
          Logo={KredivoIcon}
          plan={`${shortest.tenure === 1 ? shortest.name : formatInstallmentCount(shortest.tenure)} ${formatPercent(shortest.interest_rate)}`}
          amount={shortest.monthly_installment}
          isMonthly={shortest.tenure !== 1}
          onPress={(Logo) => setSimulated({ Logo, installments: formatKredivoInstallments(plans) })}
        />
      )}
      {plan && (
        <InstallmentOffer
          isMonthly
          Logo={AtomeIcon}
          plan={formatInstallmentCount(plan.tenor)}
          amount={plan.amount}
          onPress={(Logo) => setSimulated({ Logo, installments: formatAtomeInstallments(plan) })}
        />
      )}
      {simulated && <PaymentSimulation {...simulated} onClose={() => setSimulated(undefined)} />}
    </View>
  );
});

const formatPercent = (rate = 0) => `${String(rate).replace(".", ",")}%`;
const formatInstallmentCount = (count: number) => `${count}x ${getString("installment")}`;

type InstallmentOfferProps = {
  Logo: Drawing;
  plan: string;
  amount?: number;
  isMonthly: boolean;
  onPress: (logo: Drawing) => void;
};

const InstallmentOffer = ({ Logo, plan, amount, isMonthly, onPress }: InstallmentOfferProps) => (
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
