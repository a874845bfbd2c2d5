import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { ErrorView } from "./ErrorView";

/** Opens if the target of a link or notification can't be loaded, because the shopper may not be able to tap it again. */
export const FailedLinkView = ({ route }: ScreenProps<"FailedLink">) => (
  <ErrorView
    // After a reconnection, the shopper may already be in another tab.
    retriesAutomatically={false}
    onRetry={() => {
      NavigationController.closeRoute(Routes.FailedLink);
      route.params.openAgain();
    }}
  />
);
