import { appColor } from "../../../theme/appColor";

export function getFieldBorder({ hasError, isActive }: { hasError: boolean; isActive: boolean }) {
  if (hasError) return { color: "red", width: 2 };
  return isActive ? { color: appColor.Black, width: 2 } : { color: appColor.Hex.HexD4D5D9, width: 1 };
}
