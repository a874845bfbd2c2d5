import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { WEB_SCREEN_SOURCE } from "../../../config/contentConstants";
import { fetchWebPage } from "../../../platform/fetchWebPage";
import type { RouteParamList } from "../../../routing/Routes";
import { WebScreen } from "./WebScreen";

jest.mock("../../../platform/fetchWebPage", () => ({ fetchWebPage: jest.fn() }));

const Stack = createStackNavigator<RouteParamList>();

const open = (params: RouteParamList["WebScreen"]) =>
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="WebScreen" component={WebScreen} initialParams={params} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

test("enables the agree button only when the end of the terms is visible", async () => {
  await open({ html: "<p>Poin berlaku satu tahun.</p>", title: "Syarat", hasBottom: true });
  const agree = screen.getByRole("button", { name: "SETUJU" });
  // Use the last element with this label, because the first one is the header.
  const [page] = screen.getAllByLabelText("Syarat").at(-1)?.children ?? [];
  const reportScrollPosition = (position: object) =>
    typeof page === "object" && fireEvent(page, "message", { nativeEvent: { data: JSON.stringify(position) } });

  await reportScrollPosition({ offset: 0, visible: 600, content: 2000 });
  expect(agree).toBeDisabled();
  await reportScrollPosition({ offset: 1390, visible: 600, content: 2000 });
  expect(agree).toBeEnabled();
});

test("loads a page again after an error", async () => {
  jest
    .mocked(fetchWebPage)
    .mockRejectedValueOnce(new TypeError("Network request failed"))
    .mockResolvedValueOnce({ status: 503, text: "" })
    .mockResolvedValueOnce({ status: 200, text: "<title>Cara isi saldo</title>" });
  await open({ url: "https://contoh.id/saldo" });
  await fireEvent.press(await screen.findByRole("button", { name: "Coba Lagi" }));
  await fireEvent.press(await screen.findByRole("button", { name: "Coba Lagi" }));
  expect(await screen.findByLabelText("Cara isi saldo")).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: "Coba Lagi" })).toBeNull();
});

test("offers another attempt if the website only sends an error page", async () => {
  const url = "https://contoh.id/newsletter/subscriber/confirm/id/9/";
  await open({ url, source: WEB_SCREEN_SOURCE.WEBSITE });
  const [page] = screen.container.queryAll(({ props }) => props.source?.uri === url);
  await act(() => {
    page?.props.onHttpError({ nativeEvent: { url, statusCode: 503 } });
    page?.props.onLoad({ nativeEvent: { url, title: "503 Service Unavailable" } });
  });
  expect(screen.getByRole("button", { name: "Coba Lagi" })).toBeOnTheScreen();
});
