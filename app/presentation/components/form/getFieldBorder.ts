import { appColor } from "../../../theme/appColor";

/** Colour and width of a field's line: an error goes before the focus, and that before rest. */
export function getFieldBorder(hasError?: boolean, isActive?: boolean) {
  if (hasError) return { color: "red", width: 2 };
  return isActive ? { color: appColor.Black, width: 2 } : { color: appColor.Hex.HexD4D5D9, width: 1 };
}
