/*
 * Draws pins, one callout and zoom buttons over a background of coastlines and cities. The
 * requested camera is first zoomed out towards the nearest other pin, and `useMapCamera` then
 * animates to that target and applies drags and zoom steps. The background and the pins are placed
 * with the same live camera, so they move together. The state holds just the key of the open pin,
 * and the pin itself is looked up in the current `pins` on each render.
 */
import { type ReactNode, useEffect, useMemo, useState } from "react";
import { Platform, StyleSheet, View, type ViewStyle } from "react-native";
import type { MapPin, MapProps } from "../../../platform/NativeMap";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { useWindowWidth } from "../../components/base/windowSize";
import { MapBackground } from "./MapBackground";
import { getOffsetFromCenter, zoomOutToNearestPin } from "./mapCamera";
import { useMapCamera } from "./useMapCamera";

/**
 * A fixed width lets `Callout` compute its left edge without measuring its content first.
 */
const CALLOUT_WIDTH = 240;
const MIN_CALLOUT_MARGIN = 8;
/** Distance from the centre of the pin to the callout. */
const PIN_TO_CALLOUT = 22;

/** A simple map without streets, for browsers and for builds without a key for the map service. */
export function OfflineMap({ pins, camera: requestedCamera, height }: MapProps) {
  // All positions below assume that the map is as wide as the window.
  const width = useWindowWidth();
  // `useMapCamera` flies to each new target object. Without the memo, every render, including
  // those for the animation's own frames, would start the flight again.
  const target = useMemo(() => {
    const positions = pins.map(({ position }) => position);
    return zoomOutToNearestPin(requestedCamera, positions, { width, height });
  }, [requestedCamera, pins, width, height]);
  const { camera, centerOn, zoomBy, touchHandlers } = useMapCamera(target);
  const chosenKey = pins.find(({ isChosen }) => isChosen)?.key;
  const [openKey, setOpenKey] = useState(chosenKey);
  // A changed choice replaces whatever the shopper has opened, and a cleared choice closes the
  // callout. New `pins` with the same chosen key leave the shopper's state alone.
  useEffect(() => setOpenKey(chosenKey), [chosenKey]);
  // Undefined if new `pins` no longer contain the open key. The callout then disappears without
  // any reset of the state.
  const openPin = pins.find(({ key }) => key === openKey);
  // Render the open pin last, so that it covers the others.
  const orderedPins = openPin ? [...pins.filter((pin) => pin !== openPin), openPin] : pins;

  const togglePin = (pin: MapPin) => {
    // A pin without a callout, such as the shopper's own position, neither moves the map nor
    // closes the open callout.
    if (!pin.callout) return;
    setOpenKey(pin.key === openKey ? undefined : pin.key);
    // Move the pin to the centre, so that there is room for its callout.
    centerOn(pin.position);
  };
  // Offsets count from the map's centre, but styles count from its top left corner. On a map 390
  // wide, an offset of -50 becomes left 145.
  const getPinPosition = (pin: MapPin) => {
    const { x, y } = getOffsetFromCenter(camera, pin.position);
    return { left: width / 2 + x, top: height / 2 + y };
  };

  return (
    <View style={[styles.plane, { height }]} {...touchHandlers}>
      <MapBackground camera={camera} width={width} height={height} />
      {orderedPins.map((pin) => (
        <Touchable
          key={pin.key}
          accessibilityLabel={pin.label}
          // The Tab key skips the pins, because many are outside the visible area. The screen shows the same
          // information as text.
          tabIndex={-1}
          style={[styles.pin, getPinPosition(pin)]}
          onPress={() => togglePin(pin)}
        >
          {pin.marker}
        </Touchable>
      ))}
      {openPin?.callout && (
        <Callout pinPosition={getPinPosition(openPin)} content={openPin.callout} mapWidth={width} mapHeight={height} />
      )}
      <View style={styles.zoom}>
        <ZoomButton label={getString("zoomIn")} sign="+" onPress={() => zoomBy(1)} />
        <ZoomButton label={getString("zoomOut")} sign="−" onPress={() => zoomBy(-1)} />
      </View>
    </View>
  );
}

type CalloutProps = {
  pinPosition: { left: number; top: number };
  content: ReactNode;
  mapWidth: number;
  mapHeight: number;
};

/**
 * Keeps the callout within the sides of the map. With a width of 390, `maxLeft` is 142: a pin at
 * 300 would give 180 and is held at 142, and a pin at 100 would give -20 and is raised to 8. On a
 * map narrower than 256, `maxLeft` wins over the left margin.
 */
function Callout({ pinPosition, content, mapWidth, mapHeight }: CalloutProps) {
  const centeredLeft = pinPosition.left - CALLOUT_WIDTH / 2;
  const maxLeft = mapWidth - CALLOUT_WIDTH - MIN_CALLOUT_MARGIN;
  const left = Math.min(maxLeft, Math.max(MIN_CALLOUT_MARGIN, centeredLeft));
  // Anchored at the bottom, so that longer content grows upwards, away from the pin. For a pin at
  // 160 on a map 320 high, this is 182, which is 22 above the pin's centre.
  const bottom = mapHeight - pinPosition.top + PIN_TO_CALLOUT;
  return (
    <View pointerEvents="none" style={[styles.callout, { left, bottom }]}>
      {content}
    </View>
  );
}

const ZoomButton = ({ label, sign, onPress }: { label: string; sign: string; onPress: () => void }) => (
  <Touchable accessibilityLabel={label} style={styles.zoomButton} onPress={onPress}>
    <TextPrimary fontSize={20} fontWeight="600">
      {sign}
    </TextPrimary>
  </Touchable>
);

/**
 * Half of this size is the negative margin that puts the pin's centre, rather than its corner, on
 * the map position.
 */
const PIN_SIZE = 32;
const shadow = "0 1px 4px rgba(0, 0, 0, 0.24)";

const styles = StyleSheet.create({
  plane: {
    overflow: "hidden",
    // In browsers, dragging the map would otherwise scroll the page and select text.
    ...Platform.select({ web: { touchAction: "none", userSelect: "none" } as ViewStyle }),
  },
  pin: {
    position: "absolute",
    width: PIN_SIZE,
    height: PIN_SIZE,
    marginLeft: -PIN_SIZE / 2,
    marginTop: -PIN_SIZE / 2,
    alignItems: "center",
    justifyContent: "center",
  },
  callout: {
    position: "absolute",
    width: CALLOUT_WIDTH,
    padding: 10,
    borderRadius: 12,
    backgroundColor: appColor.White,
    boxShadow: shadow,
  },
  zoom: {
    position: "absolute",
    right: 12,
    bottom: 12,
    borderRadius: 8,
    backgroundColor: appColor.White,
    boxShadow: shadow,
  },
  zoomButton: { width: 40, height: 40, alignItems: "center", justifyContent: "center" },
});
