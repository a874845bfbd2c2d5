import { appImage } from "../theme/appImage";
import { HeaderIconButton } from "./HeaderIconButton";
import { spoken } from "./spoken";
import { useSignedIn } from "./useSignedIn";

export function SideMenu({ onPress }: { onPress?: () => void }) {
  const { sideMenuSVG, sideMenuListSVG } = appImage.Icons;
  return (
    <HeaderIconButton icon={useSignedIn() ? sideMenuSVG : sideMenuListSVG} label={spoken.menu} onPress={onPress} />
  );
}
