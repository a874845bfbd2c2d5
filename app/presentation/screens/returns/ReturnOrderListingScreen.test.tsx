/*
 * Checks that the list of returns recovers from a failed first load as soon as the app reports a
 * new connection.
 */
import { act, render, screen } from "@testing-library/react-native";
import {
  createErrorResponse,
  flushPendingWork,
  respondInTurn,
  signInTestMember,
  testShop,
} from "../../../data/testShop";
import { appEvents } from "../../../platform/appEvents";
import { getProfile } from "../../../state/customer";
import { getString } from "../../../theme/getString";
import { ReturnOrderListingScreen } from "./ReturnOrderListingScreen";

jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  // The screen is rendered without a navigator, so a plain effect stands in for focus: it runs on
  // mount and whenever the callback changes.
  useFocusEffect: (effect: () => void) => jest.requireActual("react").useEffect(effect, [effect]),
}));

test("loads returns and their status groups again when the connection is back", async () => {
  // Both return endpoints fail at the first request with a 504 and deliver their data at the
  // second.
  const { store, wrapper } = testShop({
    "GET rest/V1/customers/me": { id: 58 },
    "GET rest/V1/rma/returns/groups-status": respondInTurn(createErrorResponse(504), [
      { status: "Ditutup", status_filter: ["closed"] },
    ]),
    "GET rest/V1/returns/mine": respondInTurn(createErrorResponse(504), {
      items: [{ entity_id: 1, increment_id: "RT1" }],
      total_count: 1,
    }),
  });
  await signInTestMember();
  // The member has to be in the store before the render, because the screen doesn't request
  // returns without a member id.
  store.dispatch(getProfile());
  await flushPendingWork();
  await render(<ReturnOrderListingScreen />, { wrapper });
  await act(flushPendingWork);
  expect(screen.getByText(getString("pageNotLoaded"))).toBeOnTheScreen();

  // `act` applies the state updates that follow the event before the expectations below run.
  await act(async () => {
    appEvents.emit("reconnection");
    await flushPendingWork();
  });
  // The chip text and the return number each exist only in a second response, so together they
  // prove that both requests were repeated.
  expect(screen.getByText("Ditutup")).toBeOnTheScreen();
  expect(screen.getByText(/RT1/)).toBeOnTheScreen();
});
