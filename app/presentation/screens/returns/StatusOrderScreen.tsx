/*
 * Shows the course of a return request as a timeline, built by `getReturnTimeline` from the record
 * in the route params.
 */
import { useEffect } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { getReturnTimeline } from "../../../domain/order/timelines";
import { GTMGateway } from "../../../integrations/GTMGateway";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { Timeline } from "../../components/base/Timeline";

export function StatusOrderScreen({ route }: ScreenProps<"StatusOrder">) {
  // Sent once per mount, because of the empty dependency list.
  useEffect(() => GTMGateway.sendScreenViewEvent("StatusOrderScreen"), []);
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Timeline entries={getReturnTimeline(route.params.itemCard)} color={appColor.Hex.Hex3EBE26} />
    </ScrollView>
  );
}

/**
 * The side padding belongs to the content container, so the scroll view itself keeps the full
 * width.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: appColor.White },
  content: { paddingHorizontal: appDimension.Spacing.Large },
});
