import { useEffect, useState } from "react";
import { CODE_PUSH_VERSION_ANDROID, CODE_PUSH_VERSION_IOS } from "../../../config/environments";
import { device } from "../../../platform/device";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../../components/base/TextPrimary";

const CODE_PUSH_VERSION = device.os === "ios" ? CODE_PUSH_VERSION_IOS : CODE_PUSH_VERSION_ANDROID;

/** Shows what customer support needs: the version, the numbers of the build and the bundle, and the end of the device's id. */
export function AppInfoView() {
  const [id, setId] = useState("");
  useEffect(() => {
    device.getUniqueId().then(setId, () => {});
  }, []);
  const text = `v${device.version} (${device.buildNumber}.${CODE_PUSH_VERSION}.${id.slice(-5)})`;
  return (
    <TextPrimary
      fontSize={appDimension.Font.MiniX}
      color={appColor.Hex.Hex717272}
      style={{ textAlign: "center", marginVertical: 24 }}
    >
      {text}
    </TextPrimary>
  );
}
