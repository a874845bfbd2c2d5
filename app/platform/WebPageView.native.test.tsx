import { fireEvent, render, screen } from "@testing-library/react-native";
import { WebPageView } from "./WebPageView";

const getWebView = () => screen.getByLabelText("Bank").children[0] as never;

test.each(["contentProcessDidTerminate", "renderProcessGone"])(
  "opens the last page in a new view after the phone has ended the page's process: %s",
  async (event) => {
    await render(<WebPageView url="https://bank.id/1" label="Bank" />);
    const firstView = getWebView();
    await fireEvent(firstView, "load", { nativeEvent: { url: "https://bank.id/code" } });
    await fireEvent(firstView, event);
    expect(getWebView()).not.toBe(firstView);
    expect(getWebView()).toHaveProp("source", { uri: "https://bank.id/code" });
  },
);

test("stops restarting a page that ends again and again, but not a page that ends once in a while", async () => {
  await render(<WebPageView url="https://bank.id/1" label="Bank" />);
  const endProcess = async () => {
    const view = getWebView();
    await fireEvent(view, "contentProcessDidTerminate");
    return getWebView() !== view;
  };
  for (let day = 0; day < 8; day++) {
    expect(await endProcess()).toBe(true);
    jest.advanceTimersByTime(24 * 60 * 60_000);
  }
  const hasRestarted = [];
  for (let end = 0; end < 6; end++) hasRestarted.push(await endProcess());
  expect(hasRestarted).toEqual([true, true, true, true, true, false]);
});
