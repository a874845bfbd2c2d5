import { render, screen } from "@testing-library/react-native";
import { HtmlView } from "./HtmlView";

const other = "https://other.example/login";

test.each([
  ["the text itself", { url: "about:blank", isTopFrame: true }, true],
  ["a video inside it", { url: "https://video.example/7", isTopFrame: false }, true],
  ["another page in its place", { url: other, isTopFrame: true }, false],
  ["the same on Android, which names no frame", { url: other }, false],
])("%s", async (_name, request, isLoaded) => {
  await render(<HtmlView html="<p>Katun</p>" label="Bahan" />);
  const [view] = screen.getByLabelText("Bahan").children;
  expect(typeof view === "object" && view.props.onShouldStartLoadWithRequest(request)).toBe(isLoaded);
});
