import type { TEXT_INPUT_TYPE } from "../../../config/inputConstants";
import { appColor } from "../../../theme/appColor";

/** Names a field of a form. */
export type FieldType = (typeof TEXT_INPUT_TYPE)[keyof typeof TEXT_INPUT_TYPE];

/** The form's mark of the field that has the focus. */
export type TitlesUp = Partial<Record<FieldType, boolean>>;

/** Colour and width of a field's line: an error goes before the focus, and that before rest. */
export function fieldFrame(hasError?: boolean, isActive?: boolean) {
  if (hasError) return { color: "red", width: 2 };
  return isActive ? { color: appColor.Black, width: 2 } : { color: appColor.Hex.HexD4D5D9, width: 1 };
}
