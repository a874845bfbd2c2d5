import { useEffect, useState } from "react";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { device } from "../../../platform/device";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../../components/base/TextPrimary";

/** What support asks for: the version, and the end of the device's identifier. */
export function AppInfoView() {
  const [id, setId] = useState("");
  useEffect(() => {
    device.uniqueId().then(setId, () => {});
  }, []);
  const text = `v${DeviceHelper.getVersion()} (${id.slice(-5)})`;
  return (
    <TextPrimary
      fontSize={appDimension.Font.MiniX}
      color={appColor.Hex.Hex777777}
      style={{ textAlign: "center", marginVertical: 24 }}
    >
      {text}
    </TextPrimary>
  );
}
