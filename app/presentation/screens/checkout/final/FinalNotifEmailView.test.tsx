import { render, screen } from "@testing-library/react-native";
import { FinalNotifEmailView } from "./FinalNotifEmailView";

test.each([
  ["on the day of the order", "2026-12-24T16:58:00Z", "10:00 WITA", /besok mulai pukul 10:00 WITA$/],
  ["after midnight in Jakarta", "2026-12-24T17:01:00Z", "10:00 WITA", /Jumat, 25 Des 2026 mulai pukul 10:00 WITA$/],
  ["if the time isn't known", "2026-12-24T16:58:00Z", undefined, /besok$/],
])("shows the right pickup day %s", async (_name, now, pickupTime, text) => {
  jest.setSystemTime(new Date(now));
  const pickup = { storeName: "Kelvanti Menteng", pickupTime, orderedAt: "2026-12-24 03:00:00" };
  await render(<FinalNotifEmailView pickup={pickup} />);
  expect(screen.getByText(text)).toBeOnTheScreen();
});
