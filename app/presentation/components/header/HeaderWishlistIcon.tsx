import { useAppSelector } from "../../../data/store";
import { selectGetWishlist } from "../../../state/wishlist";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { useSignedIn } from "../base/useSignedIn";
import { HeaderIconButton } from "./HeaderIconButton";

export function HeaderWishlistIcon({ onPress }: { onPress?: () => void }) {
  const isSignedIn = useSignedIn();
  const count = useAppSelector((state) => selectGetWishlist(state).data?.length);
  return (
    <HeaderIconButton
      icon={appImage.Icons.FavouriteSVG}
      label={getString("wishlist")}
      badge={isSignedIn ? count : 0}
      onPress={onPress}
    />
  );
}
