import { useSignedIn } from "../base/useSignedIn";
import { AppHeaderUser } from "./AppHeaderUser";
import { HeaderSearchButton } from "./HeaderSearchButton";

export function AppHeaderIcon() {
  // Members also see the notification icon.
  const iconCount = useSignedIn() ? 3 : 2;
  return (
    <AppHeaderUser>
      <HeaderSearchButton iconCount={iconCount} />
    </AppHeaderUser>
  );
}
