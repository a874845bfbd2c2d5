import Svg, { Circle, G, Path, Rect, Text } from "react-native-svg";
import type { MapCamera } from "../../../platform/NativeMap";
import { allCities, largeCities } from "./cities";
import { coastline } from "./coastline";
import { getMapScale, getOffsetFromCenter, toMapPoint } from "./mapCamera";

type Props = { camera: MapCamera; width: number; height: number };

/** From this zoom level on, the names of all cities fit on the map. */
const ALL_CITIES_ZOOM = 6.5;

const LAND_COLOR = "#F7F4EE";
const COASTLINE_COLOR = "#B4C4C8";
const SEA_COLOR = "#D6E6EE";
const CITY_COLOR = "#6F7B80";
const FONT = "Poppins-Regular";

export function MapBackground({ camera, width, height }: Props) {
  const scale = getMapScale(camera.zoom);
  const { x, y } = toMapPoint(camera.center);
  return (
    <Svg width={width} height={height}>
      <Rect width={width} height={height} fill={SEA_COLOR} />
      <Path
        d={coastline}
        transform={`translate(${width / 2 - x * scale} ${height / 2 - y * scale}) scale(${scale})`}
        fill={LAND_COLOR}
        stroke={COASTLINE_COLOR}
        strokeWidth={1 / scale}
      />
      {(camera.zoom < ALL_CITIES_ZOOM ? largeCities : allCities).map(([name, latitude, longitude]) => {
        const offset = getOffsetFromCenter(camera, { latitude, longitude });
        const left = width / 2 + offset.x;
        const top = height / 2 + offset.y;
        // Include cities slightly outside the map, because a part of their name can be visible.
        const isOutside = left < -40 || left > width + 40 || top < -20 || top > height + 20;
        if (isOutside) return null;
        return (
          <G key={name} transform={`translate(${left} ${top})`}>
            <Circle r={2} fill={CITY_COLOR} />
            <Text y={22} fill={CITY_COLOR} fontFamily={FONT} fontSize={10} textAnchor="middle">
              {name}
            </Text>
          </G>
        );
      })}
    </Svg>
  );
}
