import { useEffect, useRef } from "react";
import MapView, { Callout, Marker, PROVIDER_GOOGLE } from "react-native-maps";
import { settings } from "../config/settings";
import type { NativeMap as Contract, MapProps } from "./NativeMap";

export const NativeMap: typeof Contract = settings.mapApiKey ? GoogleMapView : undefined;

function GoogleMapView({ pins, camera, height }: MapProps) {
  const map = useRef<MapView>(null);
  useEffect(() => map.current?.animateCamera(camera), [camera]);
  return (
    <MapView
      ref={map}
      provider={PROVIDER_GOOGLE}
      initialCamera={{ ...camera, heading: 0, pitch: 0 }}
      showsUserLocation
      zoomControlEnabled
      style={{ width: "100%", height }}
    >
      {pins.map(({ key, position, label, marker, callout, isChosen }) => (
        <Marker key={key} coordinate={position} accessibilityLabel={label} zIndex={isChosen ? 999 : undefined}>
          {marker}
          {callout && <Callout>{callout}</Callout>}
        </Marker>
      ))}
    </MapView>
  );
}
