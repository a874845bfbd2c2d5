import { Fragment, type ReactElement, type ReactNode, useId, useLayoutEffect } from "react";
import { useScreenReaderAnnouncement } from "../base/useScreenReaderAnnouncement";
import { createSharedValue } from "./createSharedValue";

/** The ids of the open layers. The last one is on top. */
const openLayers = createSharedValue<readonly string[]>([]);
const messagesInTopLayer = createSharedValue<readonly ReactElement[]>([]);

/** Renders a message in place or, if layers are open, passes it to the `TopLayerPortalHost` of the top layer. */
export function TopLayerPortal({ announcement, children }: { announcement: string; children: ReactNode }) {
  useScreenReaderAnnouncement(announcement);
  const id = useId();
  const isLayerOpen = openLayers.useValue().length > 0;
  useLayoutEffect(() => {
    if (!isLayerOpen) return;
    const message = <Fragment key={id}>{children}</Fragment>;
    messagesInTopLayer.set([...messagesInTopLayer.get(), message]);
    return () => messagesInTopLayer.set(messagesInTopLayer.get().filter((other) => other !== message));
  }, [id, children, isLayerOpen]);
  return !isLayerOpen && children;
}

/** Each open layer renders this component, so that messages can appear in the layer. */
export function TopLayerPortalHost() {
  const layerId = useId();
  useLayoutEffect(() => {
    openLayers.set([...openLayers.get(), layerId]);
    return () => openLayers.set(openLayers.get().filter((other) => other !== layerId));
  }, [layerId]);
  const isTopLayer = openLayers.useValue().at(-1) === layerId;
  const shownMessages = messagesInTopLayer.useValue();
  return isTopLayer && shownMessages;
}
