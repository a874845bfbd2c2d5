import { act, render, screen } from "@testing-library/react-native";
import { createErrorResponse, flushPendingWork, respondInTurn, testShop } from "../../../data/testShop";
import { FlashSaleTabs } from "./FlashSaleTabs";

const heading = (text: string) => ({ heading: { text } });
const createBlock = (time: string, time_left: number) => {
  const countdown = { text: { children: [{ countdown: { time_left } }] } };
  const columns = [
    { children: [heading("Sedang berlangsung"), heading(time)] },
    { children: [countdown] },
    { children: [] },
  ];
  return { children: [{ children: [{ children: columns }] }] };
};

// Each response with products contains new filters.
const renderTabs = (timeSlot: "now" | "next" = "now", onRefresh = () => {}) => (
  <FlashSaleTabs
    filterGroups={[{ field: "flash", title: "", falshSegmentTime: 90, values: [] }]}
    timeSlot={timeSlot}
    onChange={() => {}}
    onTimeSlotEnd={() => {}}
    onRefresh={onRefresh}
  />
);

test("shows the tabs again with the next products if the back end has failed when a time slot ended", async () => {
  jest.spyOn(Math, "random").mockReturnValue(0);
  const { wrapper } = testShop({
    "GET rest/V1/page-builder/cms-block/90": respondInTurn(
      createBlock("10:00", 2),
      createErrorResponse(503),
      createBlock("12:00", 7200),
    ),
  });
  const { rerender } = await render(renderTabs(), { wrapper });
  await act(flushPendingWork);
  expect(screen.getByText("10:00")).toBeOnTheScreen();
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(screen.queryByText(/:00/)).toBeNull();
  await rerender(renderTabs());
  await act(flushPendingWork);
  expect(screen.getByText("12:00")).toBeOnTheScreen();
});

test("loads the next time slot if the shopper selects the current one just after its end", async () => {
  jest.spyOn(Math, "random").mockReturnValue(0);
  const { wrapper } = testShop({
    "GET rest/V1/page-builder/cms-block/90": respondInTurn(createBlock("10:00", 2), createBlock("12:00", 7200)),
  });
  const onRefresh = jest.fn();
  const { rerender } = await render(renderTabs("next", onRefresh), { wrapper });
  await act(flushPendingWork);
  await act(() => jest.advanceTimersByTimeAsync(3000));
  await rerender(renderTabs("now", onRefresh));
  expect(screen.getByText("10:00")).toBeOnTheScreen();
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(screen.getByText("12:00")).toBeOnTheScreen();
  expect(onRefresh).toHaveBeenCalledTimes(1);
});
