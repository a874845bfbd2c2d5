import { useCallback, useEffect, useRef, useState } from "react";
import { PanResponder } from "react-native";
import type { MapCamera } from "../../../platform/NativeMap";
import type { Position } from "../../../platform/position";
import { between, clamped, dragged, type Point } from "./planeCamera";

const FLIGHT_MS = 400;

/** From here on a touch is a drag and no tap. */
const SLACK = 4;

/** What of the plane shows: it flies to each new `target`, and follows one finger or two. */
export function usePlaneCamera(target: MapCamera) {
  const [camera, setCamera] = useState(() => clamped(target));
  const shown = useRef(camera);
  /** Where the flight ends, or the fingers have left it. */
  const end = useRef(camera);
  const frame = useRef(0);

  const set = useCallback((next: MapCamera) => {
    shown.current = next;
    setCamera(next);
  }, []);

  const flyTo = useCallback(
    (aim: MapCamera) => {
      const [from, to] = [shown.current, clamped(aim)];
      end.current = to;
      const start = Date.now();
      const step = () => {
        const part = Math.min(1, (Date.now() - start) / FLIGHT_MS);
        // Slower towards its end.
        set(part < 1 ? between(from, to, part * (2 - part)) : to);
        if (part < 1) frame.current = requestAnimationFrame(step);
      };
      cancelAnimationFrame(frame.current);
      step();
    },
    [set],
  );
  useEffect(() => flyTo(target), [flyTo, target]);
  useEffect(() => () => cancelAnimationFrame(frame.current), []);

  const [touches] = useState(() => {
    let before: Fingers | undefined;
    const responder = PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dx, dy, numberActiveTouches }) =>
        numberActiveTouches > 1 || Math.hypot(dx, dy) > SLACK,
      onPanResponderGrant: () => {
        cancelAnimationFrame(frame.current);
        before = undefined;
      },
      onPanResponderMove: ({ nativeEvent }) => {
        const now = fingersOf(nativeEvent.touches);
        const last = before?.count === now.count ? before : now;
        before = now;
        const spread = last.distance > 0 ? now.distance / last.distance : 1;
        set(dragged(shown.current, { x: now.x - last.x, y: now.y - last.y }, spread));
        end.current = shown.current;
      },
      onPanResponderTerminationRequest: () => false,
    });
    return responder.panHandlers;
  });

  return {
    camera,
    touches,
    center: (center: Position) => flyTo({ center, zoom: end.current.zoom }),
    zoom: (steps: number) => flyTo({ ...end.current, zoom: Math.round(end.current.zoom) + steps }),
  };
}

type Fingers = Point & { count: number; distance: number };

function fingersOf(touches: readonly { pageX: number; pageY: number }[]): Fingers {
  const [first = { pageX: 0, pageY: 0 }, second = first] = touches;
  return {
    count: touches.length,
    x: (first.pageX + second.pageX) / 2,
    y: (first.pageY + second.pageY) / 2,
    distance: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY),
  };
}
