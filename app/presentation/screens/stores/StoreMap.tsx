import { useMemo, useState } from "react";
import { type DimensionValue, StyleSheet, View } from "react-native";
import type { Store } from "../../../domain/store/storeRecords";
import { type MapCamera, type MapPin, NativeMap } from "../../../platform/NativeMap";
import type { Position } from "../../../platform/position";
import { appColor } from "../../../theme/appColor";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { OfflineMap } from "./OfflineMap";

type Props = {
  stores: readonly Store[];
  shopperPosition?: Position;
  chosen?: Store;
  /** The zoom level for the chosen store or the shopper's position. */
  zoom?: number;
  /** Returns the text below the store's name in the callout. */
  getAddress?: (store: Store) => string;
  /** The maximum height. The map shrinks if there isn't enough room. */
  height: DimensionValue;
};

const COUNTRY_CENTER: Position = { latitude: -1.26454, longitude: 116.828572 };
const COUNTRY_ZOOM = 4.5;
const CLOSE_ZOOM = 18;

const MapView = NativeMap ?? OfflineMap;

/** The map is centred on the chosen store, or else on the shopper. Without either, it shows the whole country. */
export function StoreMap({
  stores,
  shopperPosition,
  chosen,
  zoom = CLOSE_ZOOM,
  getAddress = formatCityLine,
  height,
}: Props) {
  const pins = useMemo(() => {
    const storePins = stores.map((store) => createStorePin(store, getAddress(store), isSameStore(store, chosen)));
    return shopperPosition ? [...storePins, createShopperPin(shopperPosition)] : storePins;
  }, [stores, shopperPosition, chosen, getAddress]);
  // `MapView` moves to each new camera object, also if its values are the same and the shopper has dragged the map.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new list of stores also moves the map back.
  const camera = useMemo<MapCamera>(() => {
    const center = chosen ? getStorePosition(chosen) : shopperPosition;
    return center ? { center, zoom } : { center: COUNTRY_CENTER, zoom: COUNTRY_ZOOM };
  }, [stores, shopperPosition, chosen, zoom]);
  // `height` can be a percentage or exceed the available room, but `MapView` needs the exact height in points.
  const [availableHeight, setAvailableHeight] = useState(0);
  return (
    <View
      style={[styles.box, { height }]}
      onLayout={({ nativeEvent }) => setAvailableHeight(nativeEvent.layout.height)}
    >
      {stores.length > 0 && availableHeight > 0 && <MapView pins={pins} camera={camera} height={availableHeight} />}
    </View>
  );
}

const isSameStore = (store: Store, other?: Store) => store.source_code === other?.source_code;

const getStorePosition = ({ latitude, longitude }: Store): Position => ({
  latitude: Number(latitude) || 0,
  longitude: Number(longitude) || 0,
});

const formatCityLine = ({ city = "", region = "", postcode = "" }: Store) => `${city} ${region} ${postcode}`;

const createStorePin = (store: Store, address: string, isChosen: boolean): MapPin => ({
  key: `${store.name}${store.latitude}${store.longitude}`,
  position: getStorePosition(store),
  label: store.name ?? "",
  isChosen,
  marker: (
    <View style={[styles.mark, isChosen && styles.chosen]}>
      <appImage.Icons.LogoKelvantiWhiteSVG width={isChosen ? 18 : 12} height={isChosen ? 18 : 12} />
    </View>
  ),
  callout: (
    <View>
      <TextPrimary fontWeight="700">{store.name}</TextPrimary>
      <TextPrimary numberOfLines={2}>{address}</TextPrimary>
    </View>
  ),
});

const createShopperPin = (position: Position): MapPin => ({
  key: "here",
  position,
  label: getString("yourLocation"),
  marker: <View style={styles.shopper} />,
});

const styles = StyleSheet.create({
  box: { width: "100%", flexShrink: 1, backgroundColor: appColor.Hex.HexEEEEEE },
  mark: {
    width: 24,
    height: 24,
    borderWidth: 2,
    borderRadius: 12,
    borderColor: appColor.White,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.Hex.HexEB0029,
  },
  chosen: { width: 34, height: 34, borderRadius: 17 },
  shopper: {
    width: 18,
    height: 18,
    borderWidth: 3,
    borderRadius: 9,
    borderColor: appColor.White,
    backgroundColor: appColor.Hex.Hex2B86DF,
  },
});
