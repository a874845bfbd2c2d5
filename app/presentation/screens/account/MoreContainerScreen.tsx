import { useSignedIn } from "../../components/base/useSignedIn";
import { CustomerInfoScreen } from "./CustomerInfoScreen";
import { MoreScreen } from "./MoreScreen";

export const MoreContainerScreen = () => (useSignedIn() ? <CustomerInfoScreen /> : <MoreScreen />);
