import { useSignedIn } from "../base/useSignedIn";
import { AppHeaderUser } from "./AppHeaderUser";
import { HeaderSearchButton } from "./HeaderSearchButton";

/** The right part of the main pages' header. A member's bell takes its room from the search. */
export const AppHeaderIcon = () => (
  <AppHeaderUser>
    <HeaderSearchButton iconCount={useSignedIn() ? 3 : 2} />
  </AppHeaderUser>
);
