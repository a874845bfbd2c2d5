import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { flushPendingWork, signInTestMember, testShop } from "../../../data/testShop";
import type { ScreenProps } from "../../../routing/routeParams";
import { NotificationScreen } from "./NotificationScreen";

test("marks notifications as read, whether their ids are numbers or texts", async () => {
  const notification = { content: "Diskon 50%", status: 0, created_at: "2024-03-05 09:07:00" };
  const items = [7, "65f0c1ab"].map((id) => ({ ...notification, id }));
  const { sent, wrapper } = testShop({
    "GET rest/V1/notification-message": { items },
    "PUT rest/V1/notification-message/read/7": true,
    "PUT rest/V1/notification-message/read/65f0c1ab": true,
  });
  await signInTestMember();
  const props = { navigation: { setOptions: () => {} } } as unknown as ScreenProps<"NotificationScreen">;
  await render(<NotificationScreen {...props} />, { wrapper });
  await act(flushPendingWork);
  for (const row of screen.getAllByText("Diskon 50%")) {
    await act(async () => {
      fireEvent.press(row);
      await flushPendingWork();
    });
  }
  const [list, markLast, reload, markFirst, secondReload] = sent();
  expect([markLast, markFirst]).toEqual([
    "PUT rest/V1/notification-message/read/65f0c1ab",
    "PUT rest/V1/notification-message/read/7",
  ]);
  expect([reload, secondReload]).toEqual([list, list]);
});
