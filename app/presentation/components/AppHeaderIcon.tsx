import { AppHeaderUser } from "./AppHeaderUser";
import { HeaderSearchButton } from "./HeaderSearchButton";
import { useSignedIn } from "./useSignedIn";
import { getWindowWidth } from "./windowSize";

/** The right part of the main pages' header. A member's bell takes its room from the search. */
export const AppHeaderIcon = () => (
  <AppHeaderUser>
    <HeaderSearchButton width={getWindowWidth() / (useSignedIn() ? 1.55 : 1.35)} />
  </AppHeaderUser>
);
