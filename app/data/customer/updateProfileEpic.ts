import { type Customer, customerRecord } from "../../domain/member/memberRecords";
import { applyProfileChange, isProfileComplete } from "../../domain/member/profileChange";
import { toTavoCustomer } from "../../domain/member/profileFormValues";
import { createMissingDataError } from "../../gateway/parseResponse";
import { toRecord } from "../../gateway/transformClass";
import { getProfile, selectCustomer, updateProfile, updateTavoProfile } from "../../state/customer";
import { getString } from "../../theme/getString";
import { createCustomEpic, type EpicTask } from "../createEpic";
import { retryIdempotent } from "../unknownOutcome";
import { CustomerRepository } from "./CustomerRepository";
import { publishProfile } from "./getProfileEpic";

const repository = CustomerRepository.create();

/**
 * The back end replaces the whole profile. Loads the latest one first, so that changes made on another device survive.
 */
export const updateProfileEpic = createCustomEpic(
  updateProfile,
  async (change, task) => {
    const newest = await fetchLatestProfile(task);
    if (!newest) return [updateProfile.failure(PROFILE_CHANGED), getProfile(true)];
    const { record, profile } = newest;
    const changed = applyProfileChange(record, change);
    if (!changed) return [updateProfile.failure({ message: getString("addressDeleted") }), getProfile.success(profile)];
    const wanted = toRecord(changed, customerRecord) as Customer;
    const saved = toRecord(
      await task.unlessCancelled(retryIdempotent(() => repository.updateProfile(changed))),
      customerRecord,
    );
    // Some responses lack parts of the profile, which the screens would no longer show.
    const isResponseComplete = saved && isProfileComplete(saved, wanted);
    return [
      updateProfile.success(
        isResponseComplete ? saved : await task.unlessCancelled(repository.getProfile().catch(() => wanted)),
      ),
    ];
  },
  { queue: "profile" },
);

/** Ends after the new profile was loaded, because screens would show the old one until then. */
export const updateTavoProfileEpic = createCustomEpic(
  updateTavoProfile,
  async (change, task) => {
    const newest = await fetchLatestProfile(task);
    if (!newest) return [updateTavoProfile.failure(PROFILE_CHANGED), getProfile(true)];
    const tavo_customer = toTavoCustomer(newest.profile, change);
    const saved = updateTavoProfile.success(
      await task.unlessCancelled(retryIdempotent(() => repository.updateTavoProfile({ tavo_customer }))),
    );
    return task.unlessCancelled(repository.getProfile()).then(
      (newest) => {
        publishProfile(newest);
        return [saved, getProfile.success(newest)];
      },
      () => [saved, getProfile.reset(), getProfile()],
    );
  },
  { queue: "profile" },
);

const PROFILE_CHANGED = { message: getString("profileChangedElsewhere") };

/**
 * Returns the profile as the back end sent it, and in the application's form. Returns undefined if it lacks data that
 * the application already knows: the data may be gone, or only missing in this response.
 */
async function fetchLatestProfile({
  unlessCancelled,
  readState,
}: EpicTask): Promise<{ record: Customer; profile: Customer } | undefined> {
  const record = await unlessCancelled(repository.getRawProfile());
  const profile = toRecord(record, customerRecord);
  const known = readState(selectCustomer).data;
  if (profile?.id === undefined) throw createMissingDataError(record);
  return known && !isProfileComplete(profile, known) ? undefined : { record, profile };
}
