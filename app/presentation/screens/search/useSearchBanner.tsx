import { useEffect, useState } from "react";
import { Image } from "react-native";
import { useAppSelector } from "../../../data/store";
import { linkPath } from "../../../integrations/linkPath";
import { PushHelper } from "../../../integrations/PushHelper";
import { selectKlevuSearchBannerData } from "../../../state/category";
import { getString } from "../../../theme/getString";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { Touchable } from "../../components/base/Touchable";
import { findSearchBanner } from "./searchBanner";

/**
 * What the shop has to say about a keyword, from edge to edge; most keywords have nothing. It is measured from the
 * beginning, so that it doesn't push away what has come before it. `usePush`: a listing opens on top of an open one.
 */
export function useSearchBanner(keyword: string, usePush = false) {
  const banners = useAppSelector((state) => selectKlevuSearchBannerData(state).data?.klevu_banner);
  const { bannerImg, redirectUrl = "" } = findSearchBanner(banners, keyword) ?? {};
  const aspectRatio = useAspectRatio(bannerImg);
  if (!aspectRatio) return null;

  const open = () => PushHelper.handDeepLink(linkPath(redirectUrl), true, usePush);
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

/** Unknown until the picture has been loaded. */
function useAspectRatio(address?: string): number | undefined {
  const [measured, setMeasured] = useState<{ address: string; aspectRatio: number }>();
  useEffect(() => {
    if (!address) return;
    const fit = (width: number, height: number) =>
      width > 0 && height > 0 && setMeasured({ address, aspectRatio: width / height });
    // A search is complete without its banner.
    Image.getSize(address, fit, () => {});
  }, [address]);
  return measured?.address === address ? measured?.aspectRatio : undefined;
}
