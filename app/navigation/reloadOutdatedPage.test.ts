/*
 * Checks that an outdated page is reloaded only once per launch, with the update service and the
 * navigation state mocked.
 */
import { testShop } from "../data/testShop";
import { updates } from "../platform/updates";
import { NavigationController } from "../routing/NavigationController";
import { reloadPageIfOutdated, reopenScreenAfterReload } from "./reloadOutdatedPage";

test("doesn't reload again if the server has returned the outdated page once more", async () => {
  testShop({});
  jest.spyOn(updates, "isPageOutdated").mockResolvedValue(true);
  jest.spyOn(updates, "takeReloadNote").mockReturnValue("{}");
  jest.spyOn(NavigationController.navigationRef, "getCurrentRoute").mockReturnValue(undefined);
  jest.spyOn(NavigationController, "isOnlyVisibleScreenOpen").mockReturnValue(true);
  expect(await reloadPageIfOutdated()).toBe("loading");

  // `hasReloaded` is set before the function's first `await`, so the next check sees it without
  // this promise being awaited.
  void reopenScreenAfterReload();
  expect(await reloadPageIfOutdated()).toBe("outdated");
});
