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
 * Repeats requests that failed at app launch and that the whole application needs. Without the attributes, no colour
 * can be chosen. Without the profile, a member has no addresses.
 */
export function loadMissingData({ getState, dispatch }: Pick<AppStore, "getState" | "dispatch">): void {
  const state = getState();
  const { select } = general;
  const needed = [
    [select.getAttributeSet(state), getAttributeSet],
    [select.getColorAttributeSet(state), getColorAttributeSet],
    [select.getStoreConfig(state), getStoreConfig],
    [selectCategory(state), getCategory],
    [selectCategoryListing(state), getCategoryListing],
    [selectGetPopularBrands(state), getPopularBrands],
    [selectGetFavoriteBrands(state), getFavoriteBrands],
    [selectCountryCode(state), countryCode],
  ] as const;
  for (const [{ data, error, isFetching }, load] of needed) {
    // After a failure, `data` can still come from an earlier app launch.
    if ((!data || error) && !isFetching) dispatch(load());
  }
  if (!CustomerHelper.isSignedIn()) return;
  const profile = selectCustomer(state);
  if (!profile.data && !profile.isFetching) dispatch(getProfile());
  const ofMember = [
    [selectGetNotification(state), getNotification],
    [selectGetOrderGroupsStatus(state), getOrderGroupsStatus],
    [selectReturnGroupStatus(state), getReturnsGroupStatus],
  ] as const;
  // Without an error, the data was loaded, or no screen has needed it yet.
  for (const [{ error, isFetching }, load] of ofMember) if (error && !isFetching) dispatch(load());
}
