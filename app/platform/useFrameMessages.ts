import { type RefObject, useEffect, useEffectEvent } from "react";

export function useFrameMessages(
  frame: RefObject<HTMLIFrameElement | null>,
  handleMessage: (data: unknown) => void,
): void {
  const handleMessageEvent = useEffectEvent(({ source, data }: MessageEvent<unknown>) => {
    if (source === frame.current?.contentWindow) handleMessage(data);
  });
  useEffect(() => {
    const listen = (event: MessageEvent<unknown>) => handleMessageEvent(event);
    window.addEventListener("message", listen);
    return () => window.removeEventListener("message", listen);
  }, []);
}
