/*
 * Shows a return request as an order card, with a status band on top and the first returned item
 * as its product.
 */
import { memo } from "react";
import type { ReturnRecord, StatusGroup } from "../../../domain/order/orderRecords";
import { ReturnOrderHelper } from "../../../domain/order/ReturnOrderHelper";
import { appColor } from "../../../theme/appColor";
import { OrderCardLayout } from "../../components/order/CardOrder";

type Props = {
  returnRequest: ReturnRecord;
  /**
   * Missing until the status groups have loaded. The name and the color of the band depend on
   * them, so their arrival renders the card again despite `memo`.
   */
  groups?: readonly StatusGroup[];
  onPress: (returnRequest: ReturnRecord) => void;
};

export const ReturnCardOrder = memo(function ReturnCardOrder({ returnRequest, groups, onPress }: Props) {
  const { status = "", items, increment_id } = returnRequest;
  const helper = new ReturnOrderHelper(returnRequest);
  // The count is the number of entries in `items`, not the sum of their quantities: one entry with
  // a quantity of 2 counts as 1.
  return (
    <OrderCardLayout
      statusBand={{
        label: ReturnOrderHelper.getStatusName(status, groups),
        color: ReturnOrderHelper.isClosedStatus(status, groups) ? appColor.Hex.HexE1001E : appColor.Black,
      }}
      date={helper.date}
      number={increment_id}
      product={{
        name: items?.[0]?.product?.name ?? "",
        imageUrl: helper.getImageUrl(),
        brandId: helper.brand,
        sizeId: helper.sizeId,
        colorId: helper.colorId,
      }}
      count={items?.length ?? 0}
      onPress={() => onPress(returnRequest)}
    />
  );
});
