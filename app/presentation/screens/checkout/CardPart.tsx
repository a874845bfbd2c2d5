import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { TextPrimary } from "../../components/base/TextPrimary";
import { FieldError } from "../../components/form/FieldError";

type Props = { label: string; problem?: string; children: ReactNode };

/** What is asked of a card, and what is wrong with the answer. */
export const CardPart = ({ label, problem, children }: Props) => (
  <View style={styles.part}>
    <TextPrimary fontWeight="600">{label}</TextPrimary>
    {children}
    <FieldError text={problem} />
  </View>
);

const styles = StyleSheet.create({ part: { flex: 1 } });
