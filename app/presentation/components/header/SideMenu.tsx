import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { useSignedIn } from "../base/useSignedIn";
import { HeaderIconButton } from "./HeaderIconButton";

export function SideMenu({ onPress }: { onPress?: () => void }) {
  const { sideMenuSVG, sideMenuListSVG } = appImage.Icons;
  return (
    <HeaderIconButton
      icon={useSignedIn() ? sideMenuSVG : sideMenuListSVG}
      label={getString("menu")}
      onPress={onPress}
    />
  );
}
