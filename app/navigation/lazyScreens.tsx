import { type ComponentType, useEffect, useState } from "react";
import { ProductListPlaceholder } from "../presentation/components/product/ProductListPlaceholder";

type ScreenFile = { Screen?: ComponentType; load: () => Promise<void> };

const RETRY_INTERVAL_MS = 3000;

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
  const [isLoaded, setLoaded] = useState(file.Screen !== undefined);
  useEffect(() => {
    if (isLoaded) return;
    const tryToLoad = async () => {
      await file.load().catch(() => {});
      setLoaded(file.Screen !== undefined);
    };
    void tryToLoad();
    const retryTimer = setInterval(tryToLoad, RETRY_INTERVAL_MS);
    return () => clearInterval(retryTimer);
  }, [file, isLoaded]);
  return file.Screen ? <file.Screen {...screenProps} /> : <ProductListPlaceholder />;
}
