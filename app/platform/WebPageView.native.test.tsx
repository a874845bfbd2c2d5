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
