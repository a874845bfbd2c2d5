import { type ComponentType, useEffect, useReducer } from "react";
import { ProductListPlaceholder } from "../presentation/components/product/ProductListPlaceholder";

type ScreenFile = { Screen?: ComponentType; fetch: () => Promise<void> };

/** How soon a screen that could not be fetched is asked for again. */
const RETRY_MS = 3000;

const screenFiles: ScreenFile[] = [];

/**
 * Screens of a file that the browser fetches when one of them is first opened: `const { CartScreen } = lazily(() =>
 * import("…/CartScreen"))`. React's own way would hold a screen back for a third of a second after showing anything in
 * its place.
 */
export const createLazyScreens = <Exports extends object>(load: () => Promise<Exports>) =>
  new Proxy({} as { [Name in keyof Exports]: () => Exports[Name] }, {
    get: (_none, name) => createLazyScreen(async () => (await load())[name as keyof Exports] as ComponentType),
  });

function createLazyScreen(load: () => Promise<ComponentType>): () => ComponentType {
  const file: ScreenFile = {
    async fetch() {
      file.Screen ??= await load();
    },
  };
  screenFiles.push(file);
  const renderScreen = (props: object) => <LazyScreen file={file} screenProps={props} />;
  return () => renderScreen;
}

/** Fetches all screens, one after the other, so that none is waited for, nor missing once the connection is lost. */
export async function prefetchScreens(): Promise<void> {
  for (const file of screenFiles) await file.fetch().catch(() => {});
}

function LazyScreen({ file, screenProps }: { file: ScreenFile; screenProps: object }) {
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (file.Screen) return;
    let timer: ReturnType<typeof setTimeout>;
    let isUnmounted = false;
    const open = () =>
      file.fetch().then(rerender, () => {
        if (!isUnmounted) timer = setTimeout(open, RETRY_MS);
      });
    open();
    return () => {
      isUnmounted = true;
      clearTimeout(timer);
    };
  }, [file]);
  return file.Screen ? <file.Screen {...screenProps} /> : <ProductListPlaceholder />;
}
