import { NavigationContainer } from "@react-navigation/native";
import { renderHook } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";
import { LOGIN_TYPE } from "../../../config/memberConstants";
import { testShop } from "../../../data/testShop";
import { DropDownHolder } from "../feedback/DropDownHolder";
import { useSignIn } from "./useSignIn";

test.each([
  ["Facebook", LOGIN_TYPE.SOCIAL_LOGIN_FB],
  ["Google", LOGIN_TYPE.SOCIAL_LOGIN_GG],
])("shows that the sign-in with %s isn't available if the build isn't connected to it", async (network, kind) => {
  const showError = jest.spyOn(DropDownHolder, "showErrorAlert").mockReturnValue();
  const { wrapper: Shop } = testShop({});
  const wrapper = ({ children }: PropsWithChildren) => (
    <Shop>
      <NavigationContainer>{children}</NavigationContainer>
    </Shop>
  );
  const { result } = await renderHook(() => useSignIn(() => {}), { wrapper });
  result.current.start(kind);
  expect(showError).toHaveBeenCalledWith(expect.stringContaining(`${network} belum tersedia`));
});
