import { type ComponentProps, useEffect, useState } from "react";
import { FIELD_LIST_FILTER_FROM_CAT_ID } from "../../../config/catalogConstants";
import { type RootState, useAppStore } from "../../../data/store";
import { selectProductFromCatId } from "../../../state/product";
import { appColor } from "../../../theme/appColor";
import { BlackSwitch } from "../base/BlackSwitch";

export const TypeSwitch = { NewProduct: "new", CurrentProduct: "current" } as const;

type Type = (typeof TypeSwitch)[keyof typeof TypeSwitch];

type Props = Pick<ComponentProps<typeof BlackSwitch>, "accessibilityLabel" | "disabled" | "ignoresStrayTaps"> & {
  typeProduct?: Type;
  value?: boolean;
  onChangeSwitch?: (isOn: boolean, typeProduct?: Type) => void;
  /** When this value becomes true, the switch turns off without calling `onChangeSwitch`. */
  reset?: boolean;
};

/** With a `value`, the caller controls the switch. Otherwise the switch has its own state, which `reset` turns off. */
export function ToogleSwitchNormal({ typeProduct, value, onChangeSwitch, reset = false, ...props }: Props) {
  const { getState } = useAppStore();
  const { NEW_PRODUCT, CURRENT_PRODUCT } = FIELD_LIST_FILTER_FROM_CAT_ID;
  const filterField = typeProduct === TypeSwitch.NewProduct ? NEW_PRODUCT : CURRENT_PRODUCT;
  const [ownValue, setOwnValue] = useState(() => isLatestListingFilteredBy(filterField, getState()));
  useEffect(() => {
    if (reset) setOwnValue(false);
  }, [reset]);
  return (
    <BlackSwitch
      {...props}
      trackColor={{ true: appColor.Hex.Hex32D74B, false: appColor.Hex.HexE5E5E5 }}
      value={value ?? ownValue}
      onValueChange={(next) => {
        setOwnValue(next);
        onChangeSwitch?.(next, typeProduct);
      }}
    />
  );
}

function isLatestListingFilteredBy(field: string, state: RootState): boolean {
  const activeFilters = selectProductFromCatId(state).data?.search_criteria?.filter_groups ?? [];
  return activeFilters.some(({ filters }) => filters?.[0]?.field === field);
}
