import { useState } from "react";
import type { SwitchProps } from "react-native";
import { FIELD_LIST_FILTER_FROM_CAT_ID } from "../../../config/catalogConstants";
import { useAppStore } from "../../../data/store";
import { selectProductFromCatId } from "../../../state/product";
import { appColor } from "../../../theme/appColor";
import { BlackSwitch } from "../base/BlackSwitch";

export const TypeSwitch = { NewProduct: "new", CurrentProduct: "current" } as const;

type Type = (typeof TypeSwitch)[keyof typeof TypeSwitch];

const FIELDS: Record<Type, string> = {
  [TypeSwitch.NewProduct]: FIELD_LIST_FILTER_FROM_CAT_ID.NEW_PRODUCT,
  [TypeSwitch.CurrentProduct]: FIELD_LIST_FILTER_FROM_CAT_ID.CURRENT_PRODUCT,
};

type Props = Pick<SwitchProps, "accessibilityLabel" | "disabled"> & {
  typeProduct?: Type;
  /** By default, the switch is on if the latest listing was filtered by `typeProduct`. */
  value?: boolean;
  onChangeSwitch?: (isOn: boolean, typeProduct?: Type) => void;
  /** When this value changes to true, the switch turns off without calling `onChangeSwitch`. */
  reset?: boolean;
};

export function ToogleSwitchNormal({ typeProduct, value, onChangeSwitch, reset = false, ...props }: Props) {
  const { getState } = useAppStore();
  const [isOn, setOn] = useState(() => {
    const field = FIELDS[typeProduct ?? TypeSwitch.CurrentProduct];
    const activeFilters = selectProductFromCatId(getState()).data?.search_criteria?.filter_groups ?? [];
    return activeFilters.some(({ filters }) => filters?.[0]?.field === field);
  });
  const [wasReset, setWasReset] = useState(reset);
  if (reset !== wasReset) {
    setWasReset(reset);
    if (reset) setOn(false);
  }
  return (
    <BlackSwitch
      {...props}
      trackColor={{ true: appColor.Hex.Hex32D74B, false: appColor.Hex.HexE5E5E5 }}
      value={value ?? isOn}
      onValueChange={(next) => {
        setOn(next);
        onChangeSwitch?.(next, typeProduct);
      }}
    />
  );
}
