import { type ReactNode, type Ref, useContext, useEffect, useEffectEvent, useRef } from "react";
import { type HostInstance, Modal, type ModalProps } from "react-native";
import { backButton } from "../../../platform/backButton";
import { focus } from "../../../platform/focus";
import { IsScreenInFrontContext } from "../base/IsScreenInFrontContext";
import { ErrorBoundary } from "./ErrorBoundary";
import { blockTaps, TapBlocker } from "./TapBlocker";
import { TopLayerPortalHost } from "./TopLayerPortal";

type Props = {
  /** The name that screen readers announce, usually the title. */
  name: string;
  isOpen?: boolean;
  animationType?: ModalProps["animationType"];
  /** Called for the Back button and the Escape key. Without `onClose`, the shopper can't close the layer. */
  onClose?: () => void;
  /**
   * On iOS, `LayerHost` renders the content:
   * - outside the navigation. There, `useNavigation` and `useFocusEffect` throw an error.
   * - after the screen. So a component inside the layer must contain everything that needs the rendered content: refs,
   *   effects and controlled text inputs.
   */
  children: ReactNode;
};

/**
 * Covers the whole window and blocks the screen below, for dialogs, sheets and long waits. If a link opens another
 * screen, a layer with `onClose` is hidden until the shopper comes back.
 */
export function ModalLayer({ name, isOpen: isRequested = true, animationType = "fade", onClose, children }: Props) {
  const isInFront = useContext(IsScreenInFrontContext);
  const isOpen = isRequested && (isInFront || !onClose);
  const content = useRef<HostInstance>(null);
  const goBack = useEffectEvent(() => {
    onClose?.();
    return true;
  });
  // Make the Back button close the layer, otherwise the browser would leave the screen below.
  useEffect(() => {
    if (!isOpen) return;
    const removeBackHandler = backButton.onPress(() => goBack(), { isOverlay: true });
    const releaseFocus = focus.trapInLayer(content.current);
    return () => {
      removeBackHandler();
      releaseFocus();
      blockTaps();
    };
  }, [isOpen]);

  return (
    // Remove the whole layer if its content can't be rendered, otherwise an empty layer would block the screen.
    <ErrorBoundary resetKey={isOpen} onError={onClose}>
      <Modal
        ref={content as Ref<never>}
        visible={isOpen}
        transparent
        animationType={animationType}
        aria-label={name}
        tabIndex={-1}
        onShow={() => focus.moveToLayer(content.current)}
        onRequestClose={onClose}
      >
        <FocusRestorer />
        {children}
        {isOpen && (
          <>
            <TapBlocker />
            <TopLayerPortalHost />
          </>
        )}
      </Modal>
    </ErrorBoundary>
  );
}

/** Only iOS needs a host for layers, see `ModalLayer.ios.tsx`. */
export const LayerHost = (): ReactNode => null;

/**
 * Moves the focus back to the button that opened the layer. `Modal` doesn't do this if the button was disabled, because
 * a disabled button loses the focus.
 */
function FocusRestorer() {
  useEffect(() => focus.createRestorer(), []);
  return null;
}
