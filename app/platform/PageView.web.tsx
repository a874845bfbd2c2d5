import { useEffect, useEffectEvent, useRef } from "react";
import { View } from "react-native";
import { passFrame } from "./back.web";
import type { PageView as Contract, SeenPage } from "./PageView";

/** A page that tells where it is does so before it has loaded to its end, or very soon after. */
const REPORT_MS = 1000;

/** The frame has an origin of its own: nothing in it reaches the shop's storage, where the member's token is. */
export const PageView: typeof Contract = ({ address, label, style, onPage }) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const hasReported = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const stopWaiting = () => {
    clearTimeout(timer.current);
    timer.current = undefined;
  };
  const receive = useEffectEvent(({ source, data }: MessageEvent<unknown>) => {
    const page = source === frame.current?.contentWindow ? readPage(data) : undefined;
    if (!page) return;
    if (timer.current) stopWaiting();
    else hasReported.current = true;
    onPage?.(page);
  });
  useEffect(() => {
    const listen = (event: MessageEvent<unknown>) => receive(event);
    window.addEventListener("message", listen);
    return () => window.removeEventListener("message", listen);
  }, []);

  useEffect(() => passFrame, []);

  const fail = () => {
    timer.current = undefined;
    if (frame.current) onPage?.({ address, hasFailed: true });
  };
  const awaitReport = () => {
    stopWaiting();
    if (!hasReported.current) timer.current = setTimeout(fail, REPORT_MS);
    hasReported.current = false;
  };

  return (
    <View style={[{ flex: 1 }, style]}>
      <iframe
        ref={frame}
        title={label}
        src={/^https?:/i.test(address) ? address : undefined}
        sandbox="allow-scripts allow-forms"
        style={{ border: 0, width: "100%", height: "100%" }}
        onLoad={onPage && awaitReport}
      />
    </View>
  );
};

/** Anything can be in a message: a page's own scripts send theirs too. */
function readPage(data: unknown): SeenPage | undefined {
  try {
    const { url, text } = JSON.parse(String(data)) ?? {};
    return typeof url === "string" ? { address: url, text: String(text ?? "") } : undefined;
  } catch {
    return undefined;
  }
}
