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

/** A save deletes all that it leaves out, also what another phone has added since the shop last read the profile. */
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
    // Not every answer is the whole record, of which the pages then would show less.
    const isResponseComplete = saved && isProfileComplete(saved, wanted);
    return [
      updateProfile.success(
        isResponseComplete ? saved : await task.unlessCancelled(repository.getProfile().catch(() => wanted)),
      ),
    ];
  },
  { queue: "profile" },
);

/** It has ended once the new record is known: until then pages would show the old one. */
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
 * What a change is put onto: the record as it comes, and in our shape. None when it lacks what the shop knows of the member:
 * whether that is gone, or only missing in this answer, the next one tells.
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
