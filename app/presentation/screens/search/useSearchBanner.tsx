import { useEffect, useState } from "react";
import { Image } from "react-native";
import { useAppSelector } from "../../../data/store";
import { linkPath } from "../../../integrations/linkPath";
import { PushHelper } from "../../../integrations/PushHelper";
import { selectKlevuSearchBannerData } from "../../../state/category";
import { getString } from "../../../theme/getString";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { Touchable } from "../../components/base/Touchable";
import { getWindowWidth } from "../../components/base/windowSize";
import { findSearchBanner } from "./searchBanner";

/**
 * What the shop has to say about a keyword, from edge to edge; most keywords have nothing. It is measured from the
 * beginning, so that it doesn't push away what has come before it. `usePush`: a listing opens on top of an open one.
 */
export function useSearchBanner(keyword: string, usePush = false) {
  const banners = useAppSelector((state) => selectKlevuSearchBannerData(state).data?.klevu_banner);
  const { bannerImg, redirectUrl = "" } = findSearchBanner(banners, keyword) ?? {};
  const height = useFullHeight(bannerImg);
  if (!height) return null;

  const open = () => PushHelper.handDeepLink(linkPath(redirectUrl), true, usePush);
  return (
    <Touchable
      accessibilityLabel={getString("searchBanner", { keyword })}
      disabled={!redirectUrl}
      pressedOpacity={0.9}
      onPress={open}
    >
      <ImageRenderer source={bannerImg} style={{ width: getWindowWidth(), height }} resizeMode="contain" />
    </Touchable>
  );
}

/** Of a picture that is as wide as the window; unknown until it has been loaded. */
function useFullHeight(address?: string): number | undefined {
  const [measured, setMeasured] = useState<{ address: string; height: number }>();
  useEffect(() => {
    if (!address) return;
    const fit = (width: number, height: number) =>
      width > 0 && setMeasured({ address, height: (height * getWindowWidth()) / width });
    // A search is complete without its banner.
    Image.getSize(address, fit, () => {});
  }, [address]);
  return measured?.address === address ? measured?.height : undefined;
}
