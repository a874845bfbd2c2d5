import { formatStreet, getAddressLabel, hasAcceptedName, isNameRejected } from "../../domain/member/address";
import { type Customer, customerRecord } from "../../domain/member/memberRecords";
import {
  applyProfileChange,
  findRejectedAddress,
  hasAllDataOfKnownProfile,
  isReplacedBy,
  type ProfileChange,
} from "../../domain/member/profileChange";
import { toTavoCustomer } from "../../domain/member/profileFormValues";
import { createMissingDataError } from "../../gateway/parseResponse";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { convertTypes } from "../../gateway/transformClass";
import { getProfile, reloadProfile, selectCustomer, updateProfile, updateTavoProfile } from "../../state/customer";
import { getString } from "../../theme/getString";
import { createMultiStepEpic, type EpicTask } from "../createEpic";
import { retryIdempotent, throwUnlessRejected } from "../unknownOutcome";
import { CustomerRepository } from "./CustomerRepository";
import { updateSessionFromProfile } from "./getProfileEpic";

const repository = CustomerRepository.create();

/**
 * Changes that the back end has rejected only because of another address, by the member's id. The next change of the
 * profile sends these changes again. Otherwise, members with two rejected addresses couldn't correct either of them.
 */
const postponedChanges = new Map<number, ProfileChange[]>();

/** The back end replaces the whole profile. Load the latest one first, to keep changes made on another device. */
export const updateProfileEpic = createMultiStepEpic(
  updateProfile,
  async (change, task) => {
    const latest = await fetchLatestProfile(task);
    if (!latest) return [updateProfile.failure(PROFILE_CHANGED_ERROR), reloadProfile()];
    const memberId = latest.profile.id;
    const earlierChanges = (postponedChanges.get(memberId) ?? []).filter((earlier) => !isReplacedBy(change, earlier));
    const record = earlierChanges.reduce(
      (current, earlier) => applyProfileChange(current, earlier) ?? current,
      latest.record,
    );
    const changedRecord = applyProfileChange(record, change);
    if (!changedRecord) {
      return [updateProfile.failure({ message: getString("addressDeleted") }), getProfile.success(latest.profile)];
    }

    const request = retryIdempotent(() => repository.updateProfile(changedRecord)).catch((error: APIError) => {
      throwUnlessRejected(error);
      // The member corrects the typed name in the open form, so keep the earlier changes.
      if (isNameRejected(error) && change.address && !hasAcceptedName(change.address)) throw error;
      // Any postponed change can be the reason for the rejection. Only keep the changes if the member can correct the
      // rejected address in the address book.
      postponedChanges.delete(memberId);
      const rejectedAddress = findRejectedAddress(changedRecord, error);
      if (rejectedAddress?.id === undefined) throw error;
      postponedChanges.set(memberId, [...earlierChanges, change]);
      const address = [getAddressLabel(rejectedAddress), formatStreet(rejectedAddress)].filter(Boolean).join(", ");
      const key = isNameRejected(error) ? "addressNameNotAccepted" : "incompleteAddress";
      throw { ...error, message: getString(key, { address }) };
    });
    const response = await task.unlessCancelled(request);
    postponedChanges.delete(memberId);
    const savedProfile = convertTypes(response, customerRecord);
    const expectedProfile = convertTypes(changedRecord, customerRecord) as Customer;
    if (savedProfile && hasAllDataOfKnownProfile(savedProfile, expectedProfile))
      return [updateProfile.success(savedProfile)];
    // Reload the profile if the response is incomplete. Otherwise the missing parts would disappear from the screens.
    const completeProfile = await task.unlessCancelled(repository.getProfile().catch(() => expectedProfile));
    return [updateProfile.success(completeProfile)];
  },
  { queue: "profile" },
);

/** Loads the new profile before it reports the success. Otherwise, screens would still show the old one. */
export const updateTavoProfileEpic = createMultiStepEpic(
  updateTavoProfile,
  async (change, task) => {
    const latest = await fetchLatestProfile(task);
    if (!latest) return [updateTavoProfile.failure(PROFILE_CHANGED_ERROR), reloadProfile()];
    const tavo_customer = toTavoCustomer(latest.profile, change);
    const request = retryIdempotent(() => repository.updateTavoProfile({ tavo_customer }));
    const success = updateTavoProfile.success(await task.unlessCancelled(request));
    return task.unlessCancelled(repository.getProfile()).then(
      (profile) => {
        updateSessionFromProfile(profile);
        return [success, getProfile.success(profile)];
      },
      () => [success, getProfile.reset(), getProfile()],
    );
  },
  { queue: "profile" },
);

const PROFILE_CHANGED_ERROR = { message: getString("profileChangedElsewhere") };

/**
 * Returns the profile as the back end sent it (`record`), which must be sent back like that, and with converted types.
 * Returns undefined if known data is missing, because saving such a profile could delete the data.
 */
async function fetchLatestProfile({ unlessCancelled, readState }: EpicTask) {
  const record = await unlessCancelled(repository.getRawProfile());
  const profile = convertTypes(record, customerRecord);
  if (profile?.id === undefined) throw createMissingDataError(record);
  const knownProfile = readState(selectCustomer).data;
  const isComplete = !knownProfile || hasAllDataOfKnownProfile(profile, knownProfile);
  return isComplete ? { record, profile } : undefined;
}
