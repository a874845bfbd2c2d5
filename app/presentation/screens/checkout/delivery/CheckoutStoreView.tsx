import { type Ref, useState } from "react";
import { type HostInstance, StyleSheet, View } from "react-native";
import type { PickupStore } from "../../../../domain/store/storeRecords";
import { NavigationController } from "../../../../routing/NavigationController";
import { Routes } from "../../../../routing/Routes";
import { appColor } from "../../../../theme/appColor";
import { appDimension } from "../../../../theme/appDimension";
import { getString } from "../../../../theme/getString";
import { TextPrimary } from "../../../components/base/TextPrimary";
import { Touchable } from "../../../components/base/Touchable";
import { ErrorView } from "../../../components/feedback/ErrorView";
import { Loading } from "../../../components/feedback/Loading";
import { FieldError } from "../../../components/form/FieldError";
import { RadioMark } from "../../../components/form/RadioMark";
import { ChildContainerView } from "../ChildContainerView";

type Props = {
  stores?: readonly PickupStore[];
  chosen?: PickupStore;
  chosenRef: Ref<HostInstance>;
  errorMessage?: string;
  isLoading: boolean;
  onRetry: () => void;
  onChoose: (storeCode: string) => void;
};

/** `errorMessage` belongs to the chosen store, or to the whole list if no store is chosen. */
export const CheckoutStoreView = ({ stores, chosen, chosenRef, errorMessage, isLoading, onRetry, onChoose }: Props) => (
  <ChildContainerView title={`${getString("select")} ${getString("store")}`}>
    {!chosen && <FieldError text={errorMessage} />}
    {!stores && (
      <View style={styles.placeholder}>
        {isLoading ? <Loading notFull loading /> : <ErrorView onRetry={onRetry} />}
      </View>
    )}
    {stores?.map((store) => {
      const isChosen = store === chosen;
      return (
        <StoreRow
          key={store.source_code}
          ref={isChosen ? chosenRef : undefined}
          store={store}
          isChosen={isChosen}
          errorMessage={isChosen ? errorMessage : undefined}
          onChoose={() => onChoose(store.source_code)}
        />
      );
    })}
    <MoreStoresNote />
  </ChildContainerView>
);

type RowProps = {
  ref?: Ref<HostInstance>;
  store: PickupStore;
  isChosen: boolean;
  errorMessage?: string;
  onChoose: () => void;
};

const StoreRow = ({ ref, store, isChosen, errorMessage, onChoose }: RowProps) => (
  <View ref={ref} style={[styles.store, isChosen && styles.chosen]}>
    <Touchable accessibilityRole="radio" aria-checked={isChosen} style={styles.choice} onPress={onChoose}>
      <RadioMark isChosen={isChosen} />
      <View style={styles.texts}>
        <TextPrimary fontWeight="600">{store.name}</TextPrimary>
        <TextPrimary>
          {getString("orderPickedUp")}
          <TextPrimary fontWeight="600">{store.description}</TextPrimary>
        </TextPrimary>
      </View>
    </Touchable>
    <Touchable
      accessibilityRole="link"
      accessibilityLabel={`${getString("mapAndStore")} ${store.name}`}
      hitSlop={8}
      style={styles.map}
      onPress={() => openStoreDetails(store)}
    >
      <TextPrimary textDecorationLine="underline">{getString("mapAndStore")}</TextPrimary>
    </Touchable>
    <FieldError text={errorMessage} />
  </View>
);

const openStoreDetails = ({ description: pickupTime, ...store }: PickupStore) =>
  NavigationController.navigate(Routes.DetailMap, { ...store, pickupTime });

function MoreStoresNote() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <View style={styles.foot}>
        <Touchable
          accessibilityLabel={getString("information")}
          aria-expanded={isOpen}
          hitSlop={14}
          style={[styles.infoButton, isOpen && styles.openInfoButton]}
          onPress={() => setOpen(!isOpen)}
        >
          <TextPrimary fontWeight="700" color={appColor.White}>
            !
          </TextPrimary>
        </Touchable>
        <TextPrimary color={appColor.Hex.Hex717272} style={styles.outlets}>
          {getString("moreOutlet")}
        </TextPrimary>
      </View>
      {isOpen && (
        <TextPrimary fontSize={appDimension.Font.TinyX} style={styles.bubble}>
          {getString("informationPoint")}
        </TextPrimary>
      )}
    </>
  );
}

const { Small, Medium } = appDimension.Spacing;

const RADIO_MARK_WIDTH = 22;

const styles = StyleSheet.create({
  placeholder: { minHeight: 120 },
  store: { padding: Medium, gap: Small, borderWidth: 1, borderColor: appColor.Hex.HexD4D5D9, borderRadius: 12 },
  chosen: { borderColor: appColor.Black },
  choice: { flexDirection: "row", alignItems: "center", gap: Medium },
  texts: { flex: 1, gap: 2 },
  map: { alignSelf: "flex-start", marginLeft: RADIO_MARK_WIDTH + Medium },
  foot: { flexDirection: "row", alignItems: "center", gap: Small },
  infoButton: {
    width: 18,
    height: 18,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 9,
    backgroundColor: appColor.Hex.Hex11B443,
  },
  openInfoButton: { backgroundColor: appColor.Hex.Hex9F9FA2, transform: [{ rotate: "180deg" }] },
  outlets: { flex: 1, fontStyle: "italic" },
  bubble: { padding: Medium, borderRadius: 8, backgroundColor: appColor.Hex.HexF1F1F1 },
});
