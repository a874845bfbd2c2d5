import {
  type ComponentProps,
  type ReactElement,
  type ReactNode,
  useContext,
  useEffect,
  useId,
  useLayoutEffect,
  useState,
} from "react";
import { Modal, type ModalProps, StyleSheet, View } from "react-native";
import { focus } from "../../../platform/focus";
import { getInertProps } from "../base/getInertProps";
import { IsScreenInFrontContext } from "../base/IsScreenInFrontContext";
import { createSharedValue } from "./createSharedValue";
import { ErrorBoundary } from "./ErrorBoundary";
import type { ModalLayer as LayerContract } from "./ModalLayer";
import { blockTaps, TapBlocker } from "./TapBlocker";
import { TopLayerPortalHost } from "./TopLayerPortal";

type Layer = { content: ReactElement; animationType: ModalProps["animationType"] };

/** The open layers by their ids. The last one is on top. */
const openLayers = createSharedValue<ReadonlyMap<string, Layer>>(new Map());

function closeLayer(id: string): void {
  openLayers.set(new Map([...openLayers.get()].filter(([otherId]) => otherId !== id)));
  blockTaps();
}

/** Passes its content to `LayerHost`. */
export function ModalLayer(props: ComponentProps<typeof LayerContract>): null {
  const { isOpen: isRequested = true, animationType = "fade", onClose, children } = props;
  const id = useId();
  const isInFront = useContext(IsScreenInFrontContext);
  const isOpen = isRequested && (isInFront || !onClose);
  // Runs after each render, because the content may have changed. The layer keeps its position in the map.
  useLayoutEffect(() => {
    if (!isOpen) return;
    const closeAfterError = () => {
      closeLayer(id);
      onClose?.();
    };
    const content = (
      <ErrorBoundary onError={closeAfterError}>
        {children}
        <TapBlocker />
        <TopLayerPortalHost />
      </ErrorBoundary>
    );
    openLayers.set(new Map(openLayers.get()).set(id, { content, animationType }));
  });
  useLayoutEffect(() => (isOpen ? () => closeLayer(id) : undefined), [id, isOpen]);
  return null;
}

/** Much longer than iOS needs to open a `Modal`. */
const MAX_OPENING_MS = 2000;
/** Longer than iOS needs to close a `Modal`. */
const CLOSING_MS = 500;

/**
 * Renders all layers in a single `Modal`, because iOS silently refuses to open a second one. iOS also refuses to close a
 * `Modal` that is still opening, and the invisible `Modal` would then take all taps. So each phase waits for the one before:
 *
 *     closed ── first layer ──> opening ── onShow ──> open ── no layer left ──> closing ── 0.5 s ──> closed
 */
export function LayerHost(): ReactNode {
  const layers = [...openLayers.useValue()];
  const hasLayers = layers.length > 0;
  const [phase, setPhase] = useState<"closed" | "opening" | "open" | "closing">("closed");
  if (phase === "closed" && hasLayers) setPhase("opening");
  if (phase === "open" && !hasLayers) setPhase("closing");
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    // iOS also refuses to open a `Modal` while the share sheet or a file picker is open. Remove the `Modal` and try again.
    if (phase === "opening") timer = setTimeout(setPhase, MAX_OPENING_MS, "closing");
    if (phase === "closing") timer = setTimeout(setPhase, CLOSING_MS, "closed");
    return () => clearTimeout(timer);
  }, [phase]);

  if (phase === "closed" || phase === "closing") return null;
  return (
    <Modal transparent animationType={layers[0]?.[1].animationType} onShow={() => setPhase("open")}>
      {layers.map(([id, { content }], index) => (
        // Without `collapsable={false}`, a `zIndex` in the content could move it above the next layer.
        <View
          key={id}
          // VoiceOver only notices a layer by itself if the `Modal` opens with it.
          ref={focus.moveToMessage}
          collapsable={false}
          style={StyleSheet.absoluteFill}
          {...getInertProps(index < layers.length - 1)}
        >
          {content}
        </View>
      ))}
    </Modal>
  );
}
