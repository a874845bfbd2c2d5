import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import {
  createErrorResponse,
  flushPendingWork,
  respondInTurn,
  signInTestMember,
  testShop,
} from "../../../data/testShop";
import { typeCard } from "../../../domain/member/membership";
import type { RouteParamList } from "../../../routing/Routes";
import { getProfile } from "../../../state/customer";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { BenefitDetailScreen } from "./BenefitDetailScreen";

const Stack = createStackNavigator<RouteParamList>();

const openExchange = "TUKAR POIN";
const exchangeNow = "TUKAR POIN SEKARANG";

const profile = { id: 7, extension_attributes: { point_exchange_available: true } };

test("allows no other exchange after one without a response, until the profile is reloaded", async () => {
  const gatewayTimeout = createErrorResponse(504);
  const { store, sent, wrapper } = testShop({
    "GET rest/V1/customers/me": respondInTurn(profile, gatewayTimeout, gatewayTimeout, profile),
    "GET rest/V1/page-builder/cms-block/term_and_condition_point_exchange": {},
    "GET rest/V1/page-builder/cms-block/mobile_app_red_card_benefit_block": {},
    "POST rest/V1/point_exchange/request": gatewayTimeout,
  });
  const alerts: string[] = [];
  DropDownHolder.setDropDown({ show: ({ message }) => alerts.push(message), closeError() {} });
  await signInTestMember();
  store.dispatch(getProfile());
  await flushPendingWork();
  await render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Benefit" initialParams={{ acceptedTerm: true }}>
          {() => <BenefitDetailScreen type={typeCard.redCard} />}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper },
  );
  const press = async (name: string) => {
    await fireEvent.press(screen.getByRole("button", { name }));
    await act(flushPendingWork);
  };

  // The terms are already accepted, so the exchange can start at once.
  await press(exchangeNow);
  expect(alerts).toEqual([expect.stringMatching(/^Belum pasti/)]);

  // Reloading the profile still fails, so the exchange isn't offered.
  await press(openExchange);
  expect(screen.queryByRole("button", { name: exchangeNow })).toBeNull();
  // The profile is reloaded. The member must accept the terms again.
  await press(openExchange);
  expect(screen.getByRole("button", { name: exchangeNow })).toBeDisabled();
  expect(sent(/^POST .*point_exchange/)).toHaveLength(1);
});
