import { useSignedIn } from "../../components/base/useSignedIn";
import { CustomerInfoScreen } from "./CustomerInfoScreen";
import { MoreScreen } from "./MoreScreen";

/** The account tab: the member's home, or the way to become one. */
export const MoreContainerScreen = () => (useSignedIn() ? <CustomerInfoScreen /> : <MoreScreen />);
