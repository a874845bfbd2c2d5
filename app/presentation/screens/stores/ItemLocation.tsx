import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { MainDescriptionHtml } from "../../../domain/catalog/descriptionHtml";
import { formatWeeklyHours } from "../../../domain/store/StoreLocationHelper";
import type { Store } from "../../../domain/store/storeRecords";
import { HtmlView } from "../../../platform/HtmlView";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import type { Drawing } from "../../../theme/Drawing";
import { getString } from "../../../theme/getString";
import { getCardButtonLabelProps } from "../../components/base/getCardButtonLabelProps";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { callStore, openStoreOnWebMap, shareStore } from "./storeLinks";

type Props = { store: Store; onShowOnMap: (store: Store) => void };

export const ItemLocation = memo(function ItemLocation({ store, onShowOnMap }: Props) {
  const { displayName = "", isShowOpening, isOpening = false, street, displayAddress, phone } = store;
  const openingHours = formatWeeklyHours(store);
  const description = store.extension_attributes?.description_app;
  return (
    <View style={styles.row}>
      <appImage.Icons.LocationBlack width={24} height={24} />
      <View style={styles.texts}>
        <Touchable style={styles.heading} onPress={() => onShowOnMap(store)}>
          <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="700" style={styles.name}>
            {displayName}
          </TextPrimary>
          {isShowOpening && <OpeningBadge isOpen={isOpening} />}
        </Touchable>
        {street ? <TextPrimary>{street}</TextPrimary> : null}
        <TextPrimary>{displayAddress}</TextPrimary>
        {openingHours ? <TextPrimary>{openingHours}</TextPrimary> : null}
        {phone ? (
          <Touchable accessibilityRole="link" style={styles.phone} hitSlop={8} onPress={() => callStore(store)}>
            <TextPrimary textDecorationLine="underline">{phone}</TextPrimary>
          </Touchable>
        ) : (
          <TextPrimary>-</TextPrimary>
        )}
        {description ? (
          <HtmlView label={displayName} html={MainDescriptionHtml(description)} style={styles.description} />
        ) : null}
        <View style={styles.buttons}>
          <IconButton
            icon={appImage.Icons.StoreDirectionIcon}
            label={getString("directions")}
            store={displayName}
            onPress={() => openStoreOnWebMap(store)}
          />
          <IconButton
            icon={appImage.Icons.StoreShareIcon}
            label={getString("share")}
            store={displayName}
            onPress={() => shareStore(store)}
          />
        </View>
      </View>
    </View>
  );
});

const OpeningBadge = ({ isOpen }: { isOpen: boolean }) => (
  <View style={[styles.badge, isOpen ? styles.open : styles.closed]}>
    <TextPrimary fontSize={appDimension.Font.Tiny} fontWeight="700" color={isOpen ? GREEN : appColor.Hex.HexC30000}>
      {getString(isOpen ? "storeOpen" : "storeClosed")}
    </TextPrimary>
  </View>
);

type ButtonProps = { icon: Drawing; label: string; store: string; onPress: () => void };

const IconButton = ({ icon: Icon, label, store, onPress }: ButtonProps) => (
  <Touchable {...getCardButtonLabelProps(label, store)} style={styles.button} onPress={onPress}>
    <Icon width={20} height={20} />
  </Touchable>
);

const GREEN = "#0A7D33";
const { Tiny, Small, Medium, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    gap: Medium,
    padding: Large,
    borderBottomWidth: 1,
    borderBottomColor: appColor.Hex.HexEEEEEE,
  },
  texts: { flex: 1, gap: Tiny },
  heading: { flexDirection: "row", alignItems: "flex-start", gap: Small },
  name: { flex: 1 },
  badge: { paddingHorizontal: Small, paddingVertical: 3, borderRadius: 4 },
  open: { backgroundColor: appColor.Hex.HexE7F7EC },
  closed: { backgroundColor: appColor.Hex.HexFDE6EA },
  phone: { alignSelf: "flex-start" },
  // Compensates for the margin of 8 px inside the HTML view.
  description: { marginLeft: -8 },
  buttons: { flexDirection: "row", gap: Small },
  button: {
    width: 40,
    height: 40,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: appColor.Hex.HexD4D5D9,
    alignItems: "center",
    justifyContent: "center",
  },
});
