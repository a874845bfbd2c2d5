import { render, screen } from "@testing-library/react-native";
import { StyleSheet } from "react-native";
import { HtmlView } from "./HtmlView";

const foreignPage = "https://other.example/login";

test.each([
  ["loads its own HTML", { url: "about:blank", isTopFrame: true }, true],
  ["loads a video in a frame", { url: "https://video.example/7", isTopFrame: false }, true],
  ["doesn't load another page", { url: foreignPage, isTopFrame: true }, false],
  ["doesn't load another page on Android, where isTopFrame is missing", { url: foreignPage }, false],
])("%s", async (_name, request, isAllowed) => {
  await render(<HtmlView html="<p>Katun</p>" label="Bahan" />);
  const [view] = screen.getByLabelText("Bahan").children;
  expect(typeof view === "object" && view.props.onShouldStartLoadWithRequest(request)).toBe(isAllowed);
});

test("isn't empty before the page has reported its height, because Android doesn't render an empty web view", async () => {
  await render(<HtmlView html="<p>Katun</p>" label="Bahan" />);
  expect(StyleSheet.flatten(screen.getByLabelText("Bahan").props.style).height).toBeGreaterThan(0);
});
