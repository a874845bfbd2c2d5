import { type ComponentType, useEffect, useState } from "react";
import { ErrorView } from "../presentation/components/feedback/ErrorView";
import { ProductListPlaceholder } from "../presentation/components/product/ProductListPlaceholder";
import { getString } from "../theme/getString";
import { reloadPage, reloadPageIfOutdated, type UnloadedState } from "./reloadOutdatedPage";

type ScreenFile = { Screen?: ComponentType; load: () => Promise<void> };

const screenFiles: ScreenFile[] = [];

/**
 * The screen loads its file when it is first opened. `React.lazy` isn't used, because it shows a placeholder for at
 * least 0.3 seconds, even if the file has loaded by then.
 */
export function createLazyScreen<Props extends object>(
  importScreen: () => Promise<ComponentType<Props>>,
): ComponentType<Props> {
  const file: ScreenFile = {
    async load() {
      file.Screen ??= (await importScreen()) as ComponentType;
    },
  };
  screenFiles.push(file);
  return (props) => <LazyScreen file={file} screenProps={props} />;
}

/** Loads all screens, one after the other, so that they open without delay, even offline. */
export async function prefetchScreens(): Promise<void> {
  for (const file of screenFiles) await file.load().catch(() => {});
}

function LazyScreen({ file, screenProps }: { file: ScreenFile; screenProps: object }) {
  const [state, setState] = useState<"loaded" | UnloadedState>(file.Screen ? "loaded" : "loading");
  useEffect(() => {
    if (state !== "loading") return;
    file.load().then(
      () => setState("loaded"),
      async () => setState(await reloadPageIfOutdated()),
    );
  }, [file, state]);
  if (file.Screen) return <file.Screen {...screenProps} />;
  if (state === "failed") return <ErrorView onRetry={() => setState("loading")} />;
  if (state === "outdated")
    return <ErrorView text={getString("pageOutdated")} retriesAutomatically={false} onRetry={reloadPage} />;
  return <ProductListPlaceholder />;
}
