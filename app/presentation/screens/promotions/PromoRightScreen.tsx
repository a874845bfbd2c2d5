import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useMemo } from "react";
import { CMS } from "../../../config/contentConstants";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { getCMS } from "../../../state/home";
import {
  getClearanceBanner,
  getClearanceSales,
  selectGetClearanceBanner,
  selectGetClearanceSales,
} from "../../../state/promo";
import { usePull } from "../../components/base/usePull";
import { CMSPage } from "../../components/cms/CMSPage";
import { Loading } from "../../components/feedback/Loading";
import { PageFailure } from "../../components/feedback/PageFailure";
import { PromoBanner } from "./PromoBanner";

type Props = { isOpen: boolean };

/** The clearance sale, as the shop's editors lay it out. */
export function PromoRightScreen({ isOpen }: Props) {
  const dispatch = useAppDispatch();
  const { data, isFetching, error } = useAppSelector(selectGetClearanceSales);
  const banner = useAppSelector(selectGetClearanceBanner);

  const load = useCallback(() => {
    dispatch(getClearanceSales());
    dispatch(getClearanceBanner());
  }, [dispatch]);
  useEffect(load, [load]);
  useFocusEffect(
    useCallback(() => {
      if (isOpen) GTMGateway.sendV2ScreenViewEvent("ClearanceScreen");
    }, [isOpen]),
  );
  const refresh = () => {
    load();
    dispatch(getCMS(CMS.HOME_PAGE_ID));
  };
  const pull = usePull({ isLoading: isFetching, error, onRefresh: refresh });

  const header = useMemo(() => <PromoBanner block={banner} isFromPromo />, [banner]);
  if (!data) return error ? <PageFailure onRetry={load} /> : <Loading notFull loading />;
  return (
    <CMSPage
      item={data}
      kind="promotions"
      header={header}
      isFetching={isFetching}
      onRefresh={pull.onRefresh}
      isFromPromo
      playsVideos={isOpen}
    />
  );
}
