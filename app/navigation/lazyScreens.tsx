import { type ComponentType, useEffect, useReducer } from "react";
import { ProductListPlaceholder } from "../presentation/components/product/ProductListPlaceholder";

type ScreenFile = { Screen?: ComponentType; fetch: () => Promise<void> };

const RETRY_MS = 3000;

const screenFiles: ScreenFile[] = [];

/**
 * Loads a file when one of its screens is first opened: `const { CartScreen } = createLazyScreens(() =>
 * import("…/CartScreen"))`. `React.lazy` would hold back the screen for a third of a second after showing a
 * placeholder.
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

/** Loads all screens, one after the other, so that they open at once and also offline. */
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
