import { StyleSheet } from "react-native";
import type { PaymentMethod } from "../../../../domain/payment/paymentMethods";
import type { Drawing, Picture } from "../../../../theme/Drawing";
import { ImageRenderer } from "../../../components/base/ImageRenderer";

export function MethodIcon({ method: { icon, iconPrefix } }: { method: PaymentMethod }) {
  const isPicture = iconPrefix === "png";
  if (isPicture) return <ImageRenderer source={icon as Picture} resizeMode="contain" style={styles.icon} />;
  const Icon = icon as Drawing;
  return <Icon {...styles.icon} />;
}

const styles = StyleSheet.create({ icon: { width: 48, height: 32 } });
