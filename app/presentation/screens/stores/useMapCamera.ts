/*
 * Holds the map's camera and changes it through animated flights and touch gestures. The state
 * triggers rendering, while refs give animation frames and touch handlers the latest camera
 * between renders. A flight starts at the current camera and ends at a clamped target, and a
 * gesture cancels it and takes over from there.
 */
import { useCallback, useEffect, useRef, useState } from "react";
import { PanResponder } from "react-native";
import type { MapCamera } from "../../../platform/NativeMap";
import type { Position } from "../../../platform/position";
import { clampCamera, dragCamera, interpolateCamera, type Point } from "./mapCamera";

const ANIMATION_MS = 400;

const MIN_DRAG_DISTANCE = 4;

/** Moves the camera to each new `target`, and lets the shopper drag and pinch the map. */
export function useMapCamera(target: MapCamera) {
  const [camera, setCamera] = useState(() => clampCamera(target));
  // The touch handlers are created once, so they would see the first camera forever if they read
  // the state.
  const currentCamera = useRef(camera);
  /** The camera at the end of the running animation. Without an animation, the current camera. */
  const targetCamera = useRef(camera);
  const frame = useRef(0);

  const updateCamera = useCallback((next: MapCamera) => {
    currentCamera.current = next;
    setCamera(next);
  }, []);

  const flyTo = useCallback(
    (destination: MapCamera) => {
      // Starting from the visible camera lets a new flight interrupt a running one without a jump.
      const [from, to] = [currentCamera.current, clampCamera(destination)];
      targetCamera.current = to;
      const start = Date.now();
      const step = () => {
        const progress = Math.min(1, (Date.now() - start) / ANIMATION_MS);
        if (progress === 1) return updateCamera(to);
        // Slows down towards the end: after half of the time, three quarters of the way is done.
        const easedProgress = progress * (2 - progress);
        updateCamera(interpolateCamera(from, to, easedProgress));
        frame.current = requestAnimationFrame(step);
      };
      // Two running loops would pull the camera to different targets in turn.
      cancelAnimationFrame(frame.current);
      step();
    },
    [updateCamera],
  );
  // Compares `target` by identity, so callers must pass the same object until the map should move.
  useEffect(() => flyTo(target), [flyTo, target]);
  useEffect(() => () => cancelAnimationFrame(frame.current), []);

  const [touchHandlers] = useState(() => {
    let previous: TouchMeasure | undefined;
    const responder = PanResponder.create({
      // Smaller movements remain taps, so that pins can still be pressed.
      onMoveShouldSetPanResponder: (_event, { dx, dy, numberActiveTouches }) =>
        numberActiveTouches > 1 || Math.hypot(dx, dy) > MIN_DRAG_DISTANCE,
      onPanResponderGrant: () => {
        cancelAnimationFrame(frame.current);
        previous = undefined;
      },
      onPanResponderMove: ({ nativeEvent }) => {
        const current = measureTouches(nativeEvent.touches);
        // When a finger is added or lifted, the centre of the touches jumps, so start measuring again.
        const last = previous?.count === current.count ? previous : current;
        previous = current;
        const offset = { x: current.x - last.x, y: current.y - last.y };
        // Fingers that spread from 100 to 120 points give 1.2. A single finger has distance 0 and
        // leaves the zoom alone.
        const zoomFactor = last.distance > 0 ? current.distance / last.distance : 1;
        updateCamera(dragCamera(currentCamera.current, offset, zoomFactor));
        // Later zoom steps must start from the dragged view, not from the cancelled target.
        targetCamera.current = currentCamera.current;
      },
      onPanResponderTerminationRequest: () => false,
    });
    return responder.panHandlers;
  });

  return {
    camera,
    touchHandlers,
    centerOn: (center: Position) => flyTo({ center, zoom: targetCamera.current.zoom }),
    // Counts from the target, so two quick presses at level 9 lead to 11 even during the first
    // flight. Rounding returns to whole levels: 8.4 plus 1 gives 9.
    zoomBy: (steps: number) => flyTo({ ...targetCamera.current, zoom: Math.round(targetCamera.current.zoom) + steps }),
  };
}

type TouchMeasure = Point & { count: number; distance: number };

function measureTouches(touches: readonly { pageX: number; pageY: number }[]): TouchMeasure {
  // With one finger, `second` equals `first`, so the centre is the finger itself. Further fingers
  // affect only `count`.
  const [first = { pageX: 0, pageY: 0 }, second = first] = touches;
  return {
    count: touches.length,
    x: (first.pageX + second.pageX) / 2,
    y: (first.pageY + second.pageY) / 2,
    distance: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY),
  };
}
