// Repeats journeys while the back end needs seven seconds for all requests of one route. The responses are correct, so
// the shopper only has to wait, and the shop must not show anything that is false, such as an error.

import type { Browser } from "playwright-core";
import { openShop } from "./openShop.ts";
import { describeFailedStep, isSentByPage } from "./referenceRun.ts";
import { findUnexpectedTexts, recordShownLines } from "./shownTexts.ts";
import { isException, problemTexts } from "./sweepRules.ts";
import type { ReferenceRun, SweepRun } from "./sweepRun.ts";

type Route = { method: string; route: string };

const delay = 7000;
/** A step can need several requests of the slow route. */
const stepTimeoutMs = 40_000;

async function findProblemsWithSlowRoute(browser: Browser, { journey, shownLines }: ReferenceRun, slowRoute: Route) {
  const { shop, takeScreenshot, close } = await openShop(browser);
  shop.page.setDefaultTimeout(stepTimeoutMs);
  const lines = await recordShownLines(shop.page);
  await shop.interceptNextRequest({ ...slowRoute, delay, isPermanent: true });
  const problems: string[] = [];
  await journey.run(shop).catch((error: Error) => {
    problems.push(`The shopper doesn't reach the end of the journey: ${describeFailedStep(error)}`);
  });
  const falseTexts = findUnexpectedTexts(lines, shownLines).filter((text) => problemTexts.test(text));
  for (const text of falseTexts) problems.push(`The shop shows this only if the responses are slow: ${text}`);
  const screenshot = await takeScreenshot(`sweep ${journey.name} ${slowRoute.method} ${slowRoute.route} slow`);
  await close();
  return { problems, screenshot };
}

/**
 * Selects the routes that no earlier journey has tested, and all routes that the journey itself intercepts. A journey
 * that intercepts a route shows what depends on its responses, which the first journey with this route may not do.
 */
function takeUntestedRoutes({ journey, requests }: ReferenceRun, testedRoutes: Set<string>): Route[] {
  const routes = new Map<string, Route>();
  for (const { method, route, isIntercepted } of requests.filter(isSentByPage)) {
    const key = `${method} ${route}`;
    const isSelected = isIntercepted || !testedRoutes.has(key);
    if (isSelected && !isException(journey, route, "slow route")) routes.set(key, { method, route });
    testedRoutes.add(key);
  }
  return [...routes.values()];
}

export const planSlowRoutes = (browser: Browser, reference: ReferenceRun, testedRoutes: Set<string>): SweepRun[] =>
  takeUntestedRoutes(reference, testedRoutes).map((route) => ({
    journey: reference.journey,
    fault: `Each response to ${route.method} ${route.route} took seven seconds.`,
    findProblems: () => findProblemsWithSlowRoute(browser, reference, route),
  }));
