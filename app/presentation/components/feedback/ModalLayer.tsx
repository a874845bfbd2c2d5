import { type ReactNode, type Ref, useContext, useEffect, useEffectEvent, useRef, useState } from "react";
import { type HostInstance, Modal, type ModalProps } from "react-native";
import { backButton } from "../../../platform/backButton";
import { focus } from "../../../platform/focus";
import { IsScreenInFrontContext } from "../base/IsScreenInFrontContext";
import { ErrorBoundary } from "./ErrorBoundary";
import { createModalQueue, ModalQueueContext, useCanShowModal } from "./modalQueue";
import { blockTaps } from "./TapBlocker";
import { TopLayerPortalHost } from "./TopLayerPortal";

type Props = {
  /** What a screen reader calls it: its title, as a rule. */
  name: string;
  isOpen?: boolean;
  animationType?: ModalProps["animationType"];
  /** Run by the back key, the browser's Back button and Escape. Without it the layer stays. */
  onClose?: () => void;
  children: ReactNode;
};

/**
 * Lies over the whole window and keeps the page below from being used: dialogs, sheets and the sign of a long wait. Where
 * a link leads to another page, a layer that can be closed goes with its own, and is there again when the shopper returns.
 */
export function ModalLayer({ name, isOpen: isWanted = true, animationType = "fade", onClose, children }: Props) {
  const isInFront = useContext(IsScreenInFrontContext);
  const isOpen = isWanted && (isInFront || !onClose);
  const hasTurn = useCanShowModal(isOpen);
  const [queueAbove] = useState(createModalQueue);
  const content = useRef<HostInstance>(null);
  const goBack = useEffectEvent(() => {
    onClose?.();
    return true;
  });
  // A browser's Back button would turn the page below.
  useEffect(() => {
    if (!isOpen) return;
    const end = backButton.onPress(() => goBack(), true);
    const uncover = focus.trapInLayer(content.current);
    return () => {
      end();
      uncover();
      blockTaps();
    };
  }, [isOpen]);

  return (
    // Outside, so that nothing lies over the page when the content can't be drawn.
    <ErrorBoundary resetKey={isOpen} onError={onClose}>
      <Modal
        ref={content as Ref<never>}
        visible={hasTurn}
        transparent
        animationType={animationType}
        aria-label={name}
        tabIndex={-1}
        onShow={() => focus.moveToLayer(content.current)}
        onRequestClose={onClose}
      >
        <FocusRestorer />
        <ModalQueueContext value={queueAbove}>{children}</ModalQueueContext>
        {hasTurn && <TopLayerPortalHost />}
      </Modal>
    </ErrorBoundary>
  );
}

/**
 * Is drawn for as long as the layer can be seen. `Modal` gives the focus back too, but not to a field that had just been
 * left, nor to a button that was switched off when the layer came.
 */
function FocusRestorer() {
  useEffect(() => focus.createRestorer(), []);
  return null;
}
