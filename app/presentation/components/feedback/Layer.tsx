import { type ReactNode, useEffect, useEffectEvent, useState } from "react";
import { Modal, type ModalProps } from "react-native";
import { back } from "../../../platform/back";
import { Boundary } from "./Boundary";
import { shieldTaps } from "./TapShield";
import { createQueue, LayerQueue, useTurn } from "./useTurn";

type Props = {
  isOpen?: boolean;
  animationType?: ModalProps["animationType"];
  /** Run by the back key, the browser's Back button and Escape. Without it the layer stays. */
  onClose?: () => void;
  children: ReactNode;
};

/** Lies over the whole window and keeps the page below from being used: dialogs, sheets and the sign of a long wait. */
export function Layer({ isOpen = true, animationType = "fade", onClose, children }: Props) {
  const hasTurn = useTurn(isOpen);
  const [queueAbove] = useState(createQueue);
  const goBack = useEffectEvent(() => {
    onClose?.();
    return true;
  });
  // A browser's Back button would turn the page below.
  useEffect(() => {
    if (!isOpen) return;
    const end = back.onBack(() => goBack(), true);
    return () => {
      end();
      shieldTaps();
    };
  }, [isOpen]);

  return (
    // Outside, so that nothing lies over the page when the content can't be drawn.
    <Boundary subject={isOpen} onFailure={onClose}>
      <Modal visible={hasTurn} transparent animationType={animationType} onRequestClose={onClose}>
        <LayerQueue value={queueAbove}>{children}</LayerQueue>
      </Modal>
    </Boundary>
  );
}
