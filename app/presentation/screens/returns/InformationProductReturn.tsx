import { useState } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { RETURN_RESOLUTION } from "../../../config/orderConstants";
import { useSend } from "../../../data/useSend";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import type { OrderItem } from "../../../domain/order/orderRecords";
import { getReturnItemId, type ReturnItemChoice } from "../../../domain/order/returnRequest";
import { getQuantityRefundProduct } from "../../../state/order";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { ModalSelector } from "../../components/feedback/ModalSelector";
import { PickerButton } from "../../components/form/PickerButton";
import { TextInputOptimize } from "../../components/form/TextInputOptimize";
import { FixedField } from "./FixedField";

type Props = {
  /** What can be chosen from. */
  lines: readonly OrderItem[];
  choice: ReturnItemChoice;
  /** What is wrong with the quantity. */
  problem?: string;
  onChange: (choice: ReturnItemChoice) => void;
};

/** One product to send back: which, how many, and why. */
export function InformationProductReturn({ lines, choice, problem, onChange }: Props) {
  const { item, available, quantity, reason } = choice;
  const products = useProductPicker((item, available) =>
    onChange({ ...choice, item, available, quantity: String(available) }),
  );
  const [isGivingReason, setGivingReason] = useState(false);
  return (
    <View style={styles.block}>
      <PickerButton
        label={`${getString("selectProduct")}*`}
        value={item && OrderHelper.getProductName(item)}
        placeholder={getString("selectProduct")}
        onPress={products.open}
      >
        <ModalSelector
          isVisible={products.isOpen}
          title={getString("selectProduct")}
          options={lines.map((line) => ({ key: line.item_id, label: OrderHelper.getProductName(line), line }))}
          selectedKey={item?.item_id}
          pendingKey={products.awaited?.item_id}
          error={products.error}
          onSelect={({ line }) => products.pick(line)}
          onDismiss={products.close}
        />
      </PickerButton>
      <View>
        <TextInputOptimize
          placeholder={getString("jumlahProduct")}
          inputMode="numeric"
          maxLength={2}
          value={quantity}
          errMessage={problem}
          onValue={(text) => onChange({ ...choice, quantity: text })}
        />
        <TextPrimary fontSize={appDimension.Font.TinyX} color={appColor.Hex.Hex717272} marginTop={4}>
          {[getString("currentNumberProduct"), available].join(" ")}
        </TextPrimary>
      </View>
      <PickerButton
        label={getString("alasanPengembalian")}
        value={reason?.title}
        placeholder={getString("selectReason")}
        onPress={() => {
          Keyboard.dismiss();
          setGivingReason(true);
        }}
      >
        <ModalSelector
          isVisible={isGivingReason}
          title={getString("selectReason")}
          options={reasons}
          selectedKey={reason?.value}
          onSelect={({ reason }) => {
            setGivingReason(false);
            onChange({ ...choice, reason });
          }}
          onDismiss={() => setGivingReason(false)}
        />
      </PickerButton>
      <FixedField label={`${getString("penyelesaianMasalah")}*`} value={getString("returnRefund")} />
    </View>
  );
}

const reasons = RETURN_RESOLUTION.map((reason) => ({ key: reason.value, label: reason.title, reason }));

/** A product is chosen once the back end has said how many pieces of it can be sent back. */
function useProductPicker(onPick: (item: OrderItem, available: number) => void) {
  const [isOpen, setOpen] = useState(false);
  const [awaited, setAwaited] = useState<OrderItem>();
  const [error, setError] = useState<string>();
  // Only the last press counts, and none after the sheet was closed.
  const isAwaited = (id: number) => awaited !== undefined && getReturnItemId(awaited) === id;
  const close = () => {
    setOpen(false);
    setAwaited(undefined);
    setError(undefined);
  };
  const { send } = useSend(getQuantityRefundProduct, {
    success(available, id) {
      if (!awaited || !isAwaited(id)) return;
      close();
      onPick(awaited, Number(available));
    },
    error({ message }, id) {
      if (!isAwaited(id)) return;
      setAwaited(undefined);
      setError(message || getString("requestFailed"));
    },
    isReadOnly: true,
  });
  return {
    isOpen,
    awaited,
    error,
    open() {
      Keyboard.dismiss();
      setOpen(true);
    },
    close,
    pick(item: OrderItem) {
      setError(undefined);
      setAwaited(item);
      send(getReturnItemId(item));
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
