import { appImage } from "../../../theme/appImage";
import { spoken } from "../base/spoken";
import { useSignedIn } from "../base/useSignedIn";
import { HeaderIconButton } from "./HeaderIconButton";

export function SideMenu({ onPress }: { onPress?: () => void }) {
  const { sideMenuSVG, sideMenuListSVG } = appImage.Icons;
  return (
    <HeaderIconButton icon={useSignedIn() ? sideMenuSVG : sideMenuListSVG} label={spoken.menu} onPress={onPress} />
  );
}
