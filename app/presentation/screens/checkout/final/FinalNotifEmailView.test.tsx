import { render, screen } from "@testing-library/react-native";
import { FinalNotifEmailView } from "./FinalNotifEmailView";

test.each([
  ["on the day of the order", "2026-12-24T16:58:00Z", /besok mulai pukul 08:00 WIB/],
  ["after midnight in Jakarta", "2026-12-24T17:01:00Z", /Jumat, 25 Des 2026 mulai pukul 08:00 WIB/],
])("shows the right pickup day %s", async (_name, now, pickupTime) => {
  jest.setSystemTime(new Date(now));
  const pickup = { storeName: "Kelvanti Menteng", orderedAt: "2026-12-24 03:00:00" };
  await render(<FinalNotifEmailView pickup={pickup} />);
  expect(screen.getByText(pickupTime)).toBeOnTheScreen();
});
