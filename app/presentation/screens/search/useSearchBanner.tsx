import { useAppSelector } from "../../../data/store";
import { PushHelper } from "../../../integrations/PushHelper";
import { stripShopUrl } from "../../../integrations/shopUrl";
import { openListing } from "../../../routing/openListing";
import { selectKlevuSearchBannerData } from "../../../state/category";
import { getString } from "../../../theme/getString";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { Touchable } from "../../components/base/Touchable";
import { useImageAspectRatio } from "../../components/base/useImageAspectRatio";
import { type BannerPlace, findSearchBanner } from "./findSearchBanner";

/** Returns the banner for this keyword as an element. If it links to a product list, a tap calls `openLinkedListing`. */
export function useSearchBanner(keyword: string, place: BannerPlace, openLinkedListing = openListing) {
  const banners = useAppSelector((state) => selectKlevuSearchBannerData(state).data?.klevu_banner);
  const { bannerImg, redirectUrl = "" } = findSearchBanner(banners, keyword, place) ?? {};
  const aspectRatio = useImageAspectRatio(bannerImg);
  if (!aspectRatio) return null;

  const open = () => PushHelper.openBannerLink(stripShopUrl(redirectUrl), openLinkedListing);
  return (
    <Touchable
      accessibilityLabel={getString("searchBanner", { keyword })}
      disabled={!redirectUrl}
      pressedOpacity={0.9}
      onPress={open}
    >
      <ImageRenderer source={bannerImg} style={{ width: "100%", aspectRatio }} resizeMode="contain" />
    </Touchable>
  );
}
