import { type Customer, customerRecord } from "../../domain/member/memberRecords";
import { applyProfileChange, isProfileComplete } from "../../domain/member/profileChange";
import { toTavoCustomer } from "../../domain/member/profileFormValues";
import { createMissingDataError } from "../../gateway/parseResponse";
import { toRecord } from "../../gateway/transformClass";
import { getProfile, selectCustomer, updateProfile, updateTavoProfile } from "../../state/customer";
import { getString } from "../../theme/getString";
import { specialFlow, type Task } from "../flow";
import { onceMore } from "../inDoubt";
import { CustomerRepository } from "./CustomerRepository";
import { noteProfile } from "./getProfileEpic";

const repository = CustomerRepository.create();

/** A save deletes all that it leaves out, also what another phone has added since the shop last read the profile. */
export const updateProfileEpic = specialFlow(
  updateProfile,
  async (change, task) => {
    const newest = await newestProfile(task);
    if (!newest) return [updateProfile.failure(CHANGED), getProfile(true)];
    const { record, profile } = newest;
    const changed = applyProfileChange(record, change);
    if (!changed) return [updateProfile.failure({ message: getString("addressDeleted") }), getProfile.success(profile)];
    const wanted = toRecord(changed, customerRecord) as Customer;
    const saved = toRecord(await task.wait(onceMore(() => repository.updateProfile(changed))), customerRecord);
    // Not every answer is the whole record, of which the pages then would show less.
    const isTold = saved && isProfileComplete(saved, wanted);
    return [updateProfile.success(isTold ? saved : await task.wait(repository.getProfile().catch(() => wanted)))];
  },
  { queue: "profile" },
);

/** It has ended once the new record is known: until then pages would show the old one. */
export const updateTavoProfileEpic = specialFlow(
  updateTavoProfile,
  async (change, task) => {
    const newest = await newestProfile(task);
    if (!newest) return [updateTavoProfile.failure(CHANGED), getProfile(true)];
    const tavo_customer = toTavoCustomer(newest.profile, change);
    const saved = updateTavoProfile.success(
      await task.wait(onceMore(() => repository.updateTavoProfile({ tavo_customer }))),
    );
    return task.wait(repository.getProfile()).then(
      (newest) => {
        noteProfile(newest);
        return [saved, getProfile.success(newest)];
      },
      () => [saved, getProfile.reset(), getProfile()],
    );
  },
  { queue: "profile" },
);

const CHANGED = { message: getString("profileChangedElsewhere") };

/**
 * What a change is put onto: the record as it comes, and in our shape. None when it lacks what the shop knows of the member:
 * whether that is gone, or only missing in this answer, the next one tells.
 */
async function newestProfile({ wait, read }: Task): Promise<{ record: Customer; profile: Customer } | undefined> {
  const record = await wait(repository.getProfileAsItComes());
  const profile = toRecord(record, customerRecord);
  const known = read(selectCustomer).data;
  if (profile?.id === undefined) throw createMissingDataError(record);
  return known && !isProfileComplete(profile, known) ? undefined : { record, profile };
}
