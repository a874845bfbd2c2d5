import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { SwipeableTabs } from "../../components/base/SwipeableTabs";
import { PromoLeftScreen } from "./PromoLeftScreen";
import { PromoRightScreen } from "./PromoRightScreen";

export function PromoScreen() {
  const [activeTab, setActiveTab] = useState("promo");
  useEffect(() => GTMGateway.sendScreenViewEvent("PromoScreen"), []);
  const tabs = [
    { key: "promo", title: getString("promo"), page: <PromoLeftScreen isActive={activeTab === "promo"} /> },
    {
      key: "clearance",
      title: getString("clearanceSale"),
      page: <PromoRightScreen isActive={activeTab === "clearance"} />,
    },
  ];
  return (
    <View style={styles.screen}>
      <SwipeableTabs disableSwipe tabs={tabs} onChange={setActiveTab} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: appColor.White } });
