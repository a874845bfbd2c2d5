import { sessionEvents } from "../data/sessionEvents";
import type { Customer } from "../domain/member/memberRecords";
import { getRecordedCalls } from "../platform/recordCall";
import { connectServicesToSession } from "./connectServicesToSession";
import { saveSignInAttempt } from "./signInReports";

const customer: Customer = { id: 5, firstname: "Ani", lastname: "Dewi", email: "ani@contoh.id" };

test("marketing hears how a member has signed in, unless the shop knew the member at its start", () => {
  connectServicesToSession();
  const tellOfLogin = () => {
    getRecordedCalls().length = 0;
    sessionEvents.profileLoaded(customer);
    sessionEvents.signedOut();
    return getRecordedCalls()
      .filter(({ operation, values: [name] }) => operation === "tag" && name === "login")
      .flatMap(({ values: [, parameters] }) => parameters);
  };
  expect(tellOfLogin()).toEqual([]);
  saveSignInAttempt("User", "081234567890");
  expect(tellOfLogin()).toContainEqual(["username_type", "text", "Phone"]);
  saveSignInAttempt("Google");
  expect(tellOfLogin()).toContainEqual(["login_type", "text", "Google"]);
});
