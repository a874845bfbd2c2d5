import { useState } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { RETURN_RESOLUTION } from "../../../config/orderConstants";
import { useSend } from "../../../data/useSend";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import { getParentOrOwnItemId } from "../../../domain/order/orderItems";
import type { OrderItem } from "../../../domain/order/orderRecords";
import type { ReturnItemChoice } from "../../../domain/order/returnRequest";
import { getQuantityRefundProduct } from "../../../state/order";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { ModalSelector } from "../../components/feedback/ModalSelector";
import { PickerButton } from "../../components/form/PickerButton";
import { TextInputOptimize } from "../../components/form/TextInputOptimize";
import { ReadOnlyField } from "./ReadOnlyField";

type Props = {
  orderItems: readonly OrderItem[];
  choice: ReturnItemChoice;
  quantityError?: string;
  onChange: (choice: ReturnItemChoice) => void;
};

export function InformationProductReturn({ orderItems, choice, quantityError, onChange }: Props) {
  const { item, available, quantity, reason } = choice;
  const productPicker = useProductPicker((item, available) =>
    onChange({ ...choice, item, available, quantity: String(available) }),
  );
  const [isReasonPickerOpen, setReasonPickerOpen] = useState(false);
  return (
    <View style={styles.block}>
      <PickerButton
        label={`${getString("selectProduct")}*`}
        value={item && OrderHelper.getProductName(item)}
        placeholder={getString("selectProduct")}
        onPress={productPicker.open}
      >
        <ModalSelector
          isVisible={productPicker.isOpen}
          title={getString("selectProduct")}
          options={orderItems.map((item) => ({ key: item.item_id, label: OrderHelper.getProductName(item), item }))}
          selectedKey={item?.item_id}
          pendingKey={productPicker.pendingItem?.item_id}
          error={productPicker.error}
          onSelect={({ item }) => productPicker.selectItem(item)}
          onDismiss={productPicker.close}
        />
      </PickerButton>
      <View>
        <TextInputOptimize
          placeholder={getString("jumlahProduct")}
          inputMode="numeric"
          maxLength={2}
          value={quantity}
          errMessage={quantityError}
          onValue={(text) => onChange({ ...choice, quantity: text })}
        />
        <TextPrimary fontSize={appDimension.Font.TinyX} color={appColor.Hex.Hex717272} marginTop={4}>
          {`${getString("currentNumberProduct")} ${available ?? ""}`}
        </TextPrimary>
      </View>
      <PickerButton
        label={getString("alasanPengembalian")}
        value={reason?.title}
        placeholder={getString("selectReason")}
        onPress={() => {
          Keyboard.dismiss();
          setReasonPickerOpen(true);
        }}
      >
        <ModalSelector
          isVisible={isReasonPickerOpen}
          title={getString("selectReason")}
          options={REASON_OPTIONS}
          selectedKey={reason?.value}
          onSelect={({ reason }) => {
            setReasonPickerOpen(false);
            onChange({ ...choice, reason });
          }}
          onDismiss={() => setReasonPickerOpen(false)}
        />
      </PickerButton>
      <ReadOnlyField label={`${getString("penyelesaianMasalah")}*`} value={getString("returnRefund")} />
    </View>
  );
}

const REASON_OPTIONS = RETURN_RESOLUTION.map((reason) => ({ key: reason.value, label: reason.title, reason }));

/** Loads the available quantity of the tapped product, and then calls `onPick`. */
function useProductPicker(onPick: (item: OrderItem, available: number) => void) {
  /** `undefined` while the sheet is closed. */
  const [sheet, setSheet] = useState<{ pending?: { item: OrderItem; id: number }; error?: string }>();
  const close = () => setSheet(undefined);
  // `useSend` calls the callbacks of the latest render, so `pending` is the product that was tapped last. Responses to
  // earlier taps are ignored, and so are all responses after the shopper has closed the sheet.
  const pending = sheet?.pending;
  const { send } = useSend(getQuantityRefundProduct, {
    success(available, requestedId) {
      if (requestedId !== pending?.id) return;
      close();
      onPick(pending.item, Number(available));
    },
    error({ message }, requestedId) {
      if (requestedId === pending?.id) setSheet({ error: message || getString("requestFailed") });
    },
    isReadOnly: true,
  });
  return {
    isOpen: sheet !== undefined,
    pendingItem: pending?.item,
    error: sheet?.error,
    open() {
      Keyboard.dismiss();
      setSheet({});
    },
    close,
    selectItem(item: OrderItem) {
      const id = getParentOrOwnItemId(item);
      setSheet({ pending: { item, id } });
      send(id);
    },
  };
}

const styles = StyleSheet.create({
  block: {
    gap: appDimension.Spacing.Large,
    padding: appDimension.Spacing.Large,
    borderTopWidth: 4,
    borderTopColor: appColor.Hex.HexEAEAEC,
  },
});
