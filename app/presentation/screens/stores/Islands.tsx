import Svg, { Circle, G, Path, Rect, Text } from "react-native-svg";
import type { MapCamera } from "../../../platform/NativeMap";
import { cities, largeCities } from "./cities";
import { coastline } from "./coastline";
import { fromMiddle, pointOf, scaleOf } from "./planeCamera";

type Props = { camera: MapCamera; width: number; height: number };

/** From here on there is room for the names of all cities. */
const NEAR = 6.5;

const LAND = "#F7F4EE";
const SHORE = "#B4C4C8";
const SEA = "#D6E6EE";
const NAME = "#6F7B80";
const FONT = "Poppins-Regular";

/** Sea, land and the names of cities. */
export function Islands({ camera, width, height }: Props) {
  const scale = scaleOf(camera.zoom);
  const { x, y } = pointOf(camera.center);
  return (
    <Svg width={width} height={height}>
      <Rect width={width} height={height} fill={SEA} />
      <Path
        d={coastline}
        transform={`translate(${width / 2 - x * scale} ${height / 2 - y * scale}) scale(${scale})`}
        fill={LAND}
        stroke={SHORE}
        strokeWidth={1 / scale}
      />
      {(camera.zoom < NEAR ? largeCities : cities).map(([name, latitude, longitude]) => {
        const at = fromMiddle(camera, { latitude, longitude });
        const [left, top] = [width / 2 + at.x, height / 2 + at.y];
        if (left < -40 || left > width + 40 || top < -20 || top > height + 20) return null;
        return (
          <G key={name} transform={`translate(${left} ${top})`}>
            <Circle r={2} fill={NAME} />
            <Text y={22} fill={NAME} fontFamily={FONT} fontSize={10} textAnchor="middle">
              {name}
            </Text>
          </G>
        );
      })}
    </Svg>
  );
}
