import { type RefObject, useEffect, useEffectEvent } from "react";

export function useFrameMessages(
  frame: RefObject<HTMLIFrameElement | null>,
  handleMessage: (data: unknown, origin: string) => void,
): void {
  const handleMessageEvent = useEffectEvent(({ source, data, origin }: MessageEvent<unknown>) => {
    if (source === frame.current?.contentWindow) handleMessage(data, origin);
  });
  useEffect(() => {
    const listen = (event: MessageEvent<unknown>) => handleMessageEvent(event);
    window.addEventListener("message", listen);
    return () => window.removeEventListener("message", listen);
  }, []);
}
