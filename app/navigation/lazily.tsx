import { type ComponentType, useEffect, useReducer } from "react";
import { ProductListPlaceholder } from "../presentation/components/product/ProductListPlaceholder";

type ScreenFile = { Screen?: ComponentType; fetch: () => Promise<void> };

/** How soon a screen that could not be fetched is asked for again. */
const RETRY_MS = 3000;

const files: ScreenFile[] = [];

/**
 * Screens of a file that the browser fetches when one of them is first opened: `const { CartScreen } = lazily(() =>
 * import("…/CartScreen"))`. React's own way would hold a screen back for a third of a second after showing anything in
 * its place.
 */
export const lazily = <Exports extends object>(load: () => Promise<Exports>) =>
  new Proxy({} as { [Name in keyof Exports]: () => Exports[Name] }, {
    get: (_none, name) => lazyScreen(async () => (await load())[name as keyof Exports] as ComponentType),
  });

function lazyScreen(load: () => Promise<ComponentType>): () => ComponentType {
  const file: ScreenFile = {
    async fetch() {
      file.Screen ??= await load();
    },
  };
  files.push(file);
  const show = (props: object) => <FetchedScreen file={file} screenProps={props} />;
  return () => show;
}

/** Fetches all screens, one after the other, so that none is waited for, nor missing once the connection is lost. */
export async function fetchScreens(): Promise<void> {
  for (const file of files) await file.fetch().catch(() => {});
}

function FetchedScreen({ file, screenProps }: { file: ScreenFile; screenProps: object }) {
  const [, draw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (file.Screen) return;
    let timer: ReturnType<typeof setTimeout>;
    let isLeft = false;
    const open = () =>
      file.fetch().then(draw, () => {
        if (!isLeft) timer = setTimeout(open, RETRY_MS);
      });
    open();
    return () => {
      isLeft = true;
      clearTimeout(timer);
    };
  }, [file]);
  return file.Screen ? <file.Screen {...screenProps} /> : <ProductListPlaceholder />;
}
