import { useAppSelector } from "../../../data/store";
import { PushHelper } from "../../../integrations/PushHelper";
import { stripShopAddress } from "../../../integrations/shopAddress";
import { selectKlevuSearchBannerData } from "../../../state/category";
import { getString } from "../../../theme/getString";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { Touchable } from "../../components/base/Touchable";
import { useImageAspectRatio } from "../../components/base/useImageAspectRatio";
import { findSearchBanner } from "./findSearchBanner";

/**
 * What the shop has to say about a keyword, from edge to edge; most keywords have nothing. It is measured from the
 * beginning, so that it doesn't push away what has come before it. `shouldPush`: a listing opens on top of an open one.
 */
export function useSearchBanner(keyword: string, shouldPush = false) {
  const banners = useAppSelector((state) => selectKlevuSearchBannerData(state).data?.klevu_banner);
  const { bannerImg, redirectUrl = "" } = findSearchBanner(banners, keyword) ?? {};
  const aspectRatio = useImageAspectRatio(bannerImg);
  if (!aspectRatio) return null;

  const open = () => PushHelper.handDeepLink(stripShopAddress(redirectUrl), true, shouldPush);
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
