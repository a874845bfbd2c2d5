import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { fireEvent, render, screen } from "@testing-library/react-native";
import type { RouteParamList } from "../../../config/Routes";
import { WebScreen } from "./WebScreen";

const Stack = createStackNavigator<RouteParamList>();

test("terms can be agreed to once their end is in view, at once when they are short", async () => {
  const params = { html: "<p>Poin berlaku satu tahun.</p>", title: "Syarat", hasBottom: true };
  await render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="WebScreen" component={WebScreen} initialParams={params} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const agree = screen.getByRole("button", { name: "SETUJU" });
  const [page] = screen.getByLabelText("Syarat").children;
  const report = (measure: object) =>
    typeof page === "object" && fireEvent(page, "message", { nativeEvent: { data: JSON.stringify(measure) } });

  await report({ offset: 0, visible: 600, content: 2000 });
  expect(agree).toBeDisabled();
  await report({ offset: 0, visible: 600, content: 90 });
  expect(agree).toBeEnabled();
});
