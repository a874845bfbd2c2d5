import { useSignedIn } from "../base/useSignedIn";
import { AppHeaderUser } from "./AppHeaderUser";
import { HeaderSearchButton } from "./HeaderSearchButton";

/** The right side of the header of the home page and product lists. */
export function AppHeaderIcon() {
  // Members also see the notification icon.
  const iconCount = useSignedIn() ? 3 : 2;
  return (
    <AppHeaderUser>
      <HeaderSearchButton iconCount={iconCount} />
    </AppHeaderUser>
  );
}
