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
  const center = toMapPoint(camera.center);
  const cities = camera.zoom < ALL_CITIES_ZOOM ? largeCities : allCities;
  return (
    <Svg width={width} height={height}>
      <Rect width={width} height={height} fill={SEA_COLOR} />
      {/* In this group, the point (0, 0) is the centre of the map. */}
      <G transform={`translate(${width / 2} ${height / 2})`}>
        {/* Moves the camera's centre to (0, 0) and then enlarges everything, so that the stroke is one point wide. */}
        <Path
          d={coastline}
          transform={`scale(${scale}) translate(${-center.x} ${-center.y})`}
          fill={LAND_COLOR}
          stroke={COASTLINE_COLOR}
          strokeWidth={1 / scale}
        />
        {cities.map(([name, latitude, longitude]) => {
          const { x, y } = getOffsetFromCenter(camera, { latitude, longitude });
          // Include cities slightly outside the map, because a part of their name can be visible.
          const isVisible = Math.abs(x) < width / 2 + 40 && Math.abs(y) < height / 2 + 20;
          return (
            isVisible && (
              <G key={name} transform={`translate(${x} ${y})`}>
                <Circle r={2} fill={CITY_COLOR} />
                <Text y={22} fill={CITY_COLOR} fontFamily={FONT} fontSize={10} textAnchor="middle">
                  {name}
                </Text>
              </G>
            )
          );
        })}
      </G>
    </Svg>
  );
}
