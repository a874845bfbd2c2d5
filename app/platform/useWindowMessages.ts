import { useEffect, useEffectEvent } from "react";

/** Any window can send messages to the shop, so `handleMessage` must check the sender. */
export function useWindowMessages(handleMessage: (message: MessageEvent<unknown>) => void): void {
  const handleLatestMessage = useEffectEvent(handleMessage);
  useEffect(() => {
    const listen = (message: MessageEvent<unknown>) => handleLatestMessage(message);
    window.addEventListener("message", listen);
    return () => window.removeEventListener("message", listen);
  }, []);
}
