import { type ReactNode, useEffect, useMemo } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { MainDescriptionHtml } from "../../../domain/catalog/descriptionHtml";
import { formatStoreRegion, StoreLocationHelper } from "../../../domain/store/StoreLocationHelper";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { HtmlView } from "../../../platform/HtmlView";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { useWindowWidth } from "../../components/base/windowSize";
import { getZoomForDegrees } from "./mapCamera";
import { StoreMap } from "./StoreMap";
import { callStore, openStoreInMapApp } from "./storeLinks";
import { useOpeningHours } from "./useOpeningHours";
import { useShopperPosition } from "./useShopperPosition";

/** Shows the store where the shopper collects an order. */
export function DetailMapScreen({ route: { params } }: ScreenProps<"DetailMap">) {
  const { name = "", phone = "", description, pickupTime } = params;
  const stores = useMemo(() => [{ ...params, source_code: params.source_code ?? "" }], [params]);
  const openingHours = useOpeningHours(params);
  const distance = StoreLocationHelper.getStoreDistance(useShopperPosition(), params);
  useEffect(() => GTMGateway.sendScreenViewEvent("DetailMapScreen"), []);

  const address = formatStoreRegion(params);
  const zoom = getZoomForDegrees(VISIBLE_LONGITUDE_DEGREES, useWindowWidth());
  return (
    <ScrollView style={styles.screen}>
      <StoreMap stores={stores} chosen={stores[0]} zoom={zoom} getAddress={formatStoreRegion} height={178} />
      <StoreDetailRow
        leading={
          <TextPrimary fontSize={16} fontWeight="700">
            {distance && `${distance} km`}
          </TextPrimary>
        }
      >
        <TextPrimary fontWeight="600">{name}</TextPrimary>
        <TextPrimary fontWeight="600">{address}</TextPrimary>
      </StoreDetailRow>
      <StoreDetailRow
        leading={<appImage.Icons.NavigationSVG />}
        label={getString("directions")}
        onPress={() => openStoreInMapApp(params)}
      >
        <TextPrimary>{name}</TextPrimary>
        <TextPrimary>{address}</TextPrimary>
      </StoreDetailRow>
      {phone ? (
        <StoreDetailRow
          leading={<appImage.Icons.PhoneSVG />}
          label={getString("callNumber", { phone })}
          onPress={() => callStore(params)}
        >
          <TextPrimary>{phone}</TextPrimary>
        </StoreDetailRow>
      ) : null}
      {pickupTime ? (
        <StoreDetailRow>
          <TextPrimary>
            {getString("orderPickedUp")}
            <TextPrimary fontWeight="600">{pickupTime}</TextPrimary>
          </TextPrimary>
        </StoreDetailRow>
      ) : null}
      {openingHours ? (
        <StoreDetailRow leading={<appImage.Icons.NewClock />}>
          <TextPrimary>{openingHours}</TextPrimary>
        </StoreDetailRow>
      ) : null}
      {description ? (
        <HtmlView label={name} html={MainDescriptionHtml(description)} style={styles.description} />
      ) : null}
    </ScrollView>
  );
}

type StoreDetailRowProps = { leading?: ReactNode; children: ReactNode; label?: string; onPress?: () => void };

function StoreDetailRow({ leading, children, label, onPress }: StoreDetailRowProps) {
  const content = (
    <>
      <View style={styles.leading}>{leading}</View>
      <View style={styles.texts}>{children}</View>
    </>
  );
  if (!onPress) return <View style={styles.line}>{content}</View>;
  return (
    <Touchable accessibilityLabel={label} style={styles.line} onPress={onPress}>
      {content}
    </Touchable>
  );
}

const VISIBLE_LONGITUDE_DEGREES = 0.01;
const ICON_COLUMN_WIDTH = 88;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  line: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 64,
    paddingVertical: appDimension.Spacing.Medium,
    paddingRight: appDimension.Spacing.Large,
    borderBottomWidth: 1,
    borderBottomColor: appColor.Hex.HexEEEEEE,
  },
  leading: { width: ICON_COLUMN_WIDTH, alignItems: "center" },
  texts: { flex: 1, gap: 2 },
  // Subtract the margin of 8 px inside the HTML view.
  description: { marginLeft: ICON_COLUMN_WIDTH - 8, marginRight: appDimension.Spacing.Small },
});
