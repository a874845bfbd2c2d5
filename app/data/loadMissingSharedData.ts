import { CustomerHelper } from "../domain/member/CustomerHelper";
import { getFavoriteBrands, getPopularBrands, selectGetFavoriteBrands, selectGetPopularBrands } from "../state/brand";
import { getCategory, getCategoryListing, selectCategory, selectCategoryListing } from "../state/category";
import {
  countryCode,
  getOrderGroupsStatus,
  getProfile,
  selectCountryCode,
  selectCustomer,
  selectGetOrderGroupsStatus,
} from "../state/customer";
import { general, getAttributeSet, getColorAttributeSet, getStoreConfig } from "../state/general";
import { getNotification, selectGetNotification } from "../state/notification";
import { getReturnsGroupStatus, selectReturnGroupStatus } from "../state/order";
import type { AppStore } from "./store";

/**
 * Repeats requests that failed at app launch, because many screens need the data. Without the attributes, for example,
 * shoppers can't choose a colour.
 */
export function loadMissingSharedData({ getState, dispatch }: Pick<AppStore, "getState" | "dispatch">): void {
  const state = getState();
  const { select } = general;
  const catalogueRequests = [
    [select.getAttributeSet(state), getAttributeSet],
    [select.getColorAttributeSet(state), getColorAttributeSet],
    [select.getStoreConfig(state), getStoreConfig],
    [selectCategory(state), getCategory],
    [selectCategoryListing(state), getCategoryListing],
    [selectGetPopularBrands(state), getPopularBrands],
    [selectGetFavoriteBrands(state), getFavoriteBrands],
    [selectCountryCode(state), countryCode],
  ] as const;
  for (const [{ data, error, isFetching }, createRequest] of catalogueRequests) {
    // After an error, `data` can come from an earlier app launch.
    const isMissingOrOld = !data || error;
    if (isMissingOrOld && !isFetching) dispatch(createRequest());
  }

  if (!CustomerHelper.isSignedIn()) return;
  const profile = selectCustomer(state);
  if (!profile.data && !profile.isFetching) dispatch(getProfile());
  const memberRequests = [
    [selectGetNotification(state), getNotification],
    [selectGetOrderGroupsStatus(state), getOrderGroupsStatus],
    [selectReturnGroupStatus(state), getReturnsGroupStatus],
  ] as const;
  for (const [{ error, isFetching }, createRequest] of memberRequests) {
    // Only repeat failed requests. If the data was never requested, no screen needs it yet.
    if (error && !isFetching) dispatch(createRequest());
  }
}
