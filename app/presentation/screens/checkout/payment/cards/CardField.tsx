/*
 * Stacks one labelled part of a card form: the label, the input passed as children, then the error
 * line. The caller prepares errorProps, so when an error shows is decided outside this component.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { TextPrimary } from "../../../../components/base/TextPrimary";
import { FieldError } from "../../../../components/form/FieldError";
import type { useFieldErrorProps } from "../../../../components/form/useFieldError";

type Props = { label: string; errorProps: ReturnType<typeof useFieldErrorProps>["errorProps"]; children: ReactNode };

export const CardField = ({ label, errorProps, children }: Props) => (
  <View style={styles.part}>
    <TextPrimary fontWeight="600">{label}</TextPrimary>
    {children}
    <FieldError {...errorProps} />
  </View>
);

const styles = StyleSheet.create({ part: { flex: 1 } });
