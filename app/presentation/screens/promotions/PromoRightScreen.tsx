import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useMemo } from "react";
import { CMS } from "../../../config/contentConstants";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { getCMS, getFlashSale } from "../../../state/home";
import {
  getClearanceBanner,
  getClearanceSales,
  selectGetClearanceBanner,
  selectGetClearanceSales,
} from "../../../state/promo";
import { usePullToRefresh } from "../../components/base/usePullToRefresh";
import { CMSPage } from "../../components/cms/CMSPage";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";
import { PromoBanner } from "./PromoBanner";

type Props = { isActive: boolean };

/** The tab with the clearance sale, a content page of the shop's editors. */
export function PromoRightScreen({ isActive }: Props) {
  const dispatch = useAppDispatch();
  const { data, isFetching, error } = useAppSelector(selectGetClearanceSales);
  const banner = useAppSelector(selectGetClearanceBanner);

  const load = useCallback(() => {
    dispatch(getClearanceSales());
    dispatch(getClearanceBanner());
    dispatch(getFlashSale());
  }, [dispatch]);
  useEffect(load, [load]);
  useFocusEffect(
    useCallback(() => {
      if (isActive) GTMGateway.sendV2ScreenViewEvent("ClearanceScreen");
    }, [isActive]),
  );
  const refresh = () => {
    load();
    // The home page can contain the same promotions.
    dispatch(getCMS(CMS.HOME_PAGE_ID));
  };
  const pull = usePullToRefresh({ isLoading: isFetching, error, onRefresh: refresh });

  const header = useMemo(() => <PromoBanner block={banner} isFromPromo />, [banner]);
  if (!data) return error ? <ErrorView onRetry={load} /> : <Loading notFull loading />;
  return <CMSPage item={data} kind="promotions" header={header} {...pull} isFromPromo playsVideos={isActive} />;
}
