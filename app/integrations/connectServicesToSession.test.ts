/*
 * Checks, through the recorded platform calls, that a loaded profile leads to a "login" tag only
 * after a sign-in attempt has been saved, and that the tag tells how the member signed in.
 */
import { sessionEvents } from "../data/sessionEvents";
import type { Customer } from "../domain/member/memberRecords";
import { getRecordedCalls } from "../platform/recordedCalls";
import { connectServicesToSession } from "./connectServicesToSession";
import { saveSignInAttempt } from "./signInReports";

const customer: Customer = { id: 5, firstname: "Ani", lastname: "Dewi", email: "ani@contoh.id" };

test("reports the sign-in method to the marketing service, but not for a member who was already signed in", () => {
  connectServicesToSession();
  const getLoginTagParameters = () => {
    // Emptying the shared array in place leaves only the calls of this round to be examined.
    getRecordedCalls().length = 0;
    sessionEvents.profileLoaded(customer);
    sessionEvents.signedOut();
    return getRecordedCalls()
      .filter(({ operation, values: [name] }) => operation === "tag" && name === "login")
      .flatMap(({ values: [, parameters] }) => parameters);
  };
  // No attempt has been saved yet, as when the application starts with a member already signed in.
  expect(getLoginTagParameters()).toEqual([]);
  // The user name has no "@", so it is reported as "Phone".
  saveSignInAttempt("User", "081234567890");
  expect(getLoginTagParameters()).toContainEqual(["username_type", "text", "Phone"]);
  saveSignInAttempt("Google");
  expect(getLoginTagParameters()).toContainEqual(["login_type", "text", "Google"]);
});
