import { useSignedIn } from "../base/useSignedIn";
import { AppHeaderUser } from "./AppHeaderUser";
import { HeaderSearchButton } from "./HeaderSearchButton";

/** The right side of the header of the home page and product lists. */
export const AppHeaderIcon = () => (
  <AppHeaderUser>
    <HeaderSearchButton iconCount={useSignedIn() ? 3 : 2} />
  </AppHeaderUser>
);
