import { type ComponentType, type ElementType, type ReactNode, useEffect, useState } from "react";
import { type ImageRequireSource, Pressable, type StyleProp, type ViewStyle } from "react-native";
import Svg, { Circle, Ellipse, G, Line, Path, Polygon, Polyline, Rect } from "react-native-svg";
import type { Artwork, Shape } from "./artwork/Artwork";
import type { letteringPaths } from "./artwork/letteringPaths";

type Placement = Pick<ViewStyle, "marginLeft" | "marginRight" | "marginTop" | "position" | "right">;

type DrawingProps = Placement & {
  width?: number;
  height?: number;
  fill?: string;
  stroke?: string;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  accessibilityLabel?: string;
  testID?: string;
};

/** An icon or logo: `<Drawing width={16} height={16} stroke="white" />`. */
export type Drawing = ComponentType<DrawingProps>;

export type Picture = ImageRequireSource;

type LetteringPaths = typeof letteringPaths;

let loadedPaths: LetteringPaths | undefined;

/** Also called soon after the app launch, so that logos can be drawn offline. */
export async function loadLetteringPaths(): Promise<LetteringPaths> {
  loadedPaths ??= (await import("./artwork/letteringPaths")).letteringPaths;
  return loadedPaths;
}

function Lettering({ name, ...attributes }: { name: keyof LetteringPaths }) {
  const [paths, setPaths] = useState(loadedPaths);
  useEffect(() => {
    if (!paths) loadLetteringPaths().then(setPaths, () => {});
  }, [paths]);
  return paths && <Path {...attributes} d={paths[name]} />;
}

const svgElements: Record<string, ElementType> = {
  circle: Circle,
  ellipse: Ellipse,
  g: G,
  lettering: Lettering,
  line: Line,
  path: Path,
  polygon: Polygon,
  polyline: Polyline,
  rect: Rect,
};

const drawingCache = new Map<Artwork, Drawing>();

export function createDrawingComponent(artwork: Artwork): Drawing {
  const cached = drawingCache.get(artwork);
  if (cached) return cached;
  // Create the shapes only once, so that React doesn't compare them again for each card of a long list.
  let content: ReactNode;
  const component = (props: DrawingProps) => {
    content ??= artwork.shapes().map(renderShape);
    return renderDrawing(artwork, content, props);
  };
  drawingCache.set(artwork, component);
  return component;
}

function renderShape([tag, attributes]: Shape, index: number) {
  const Element = svgElements[tag] ?? Path;
  return <Element {...attributes} key={index} />;
}

function renderDrawing(artwork: Artwork, content: ReactNode, props: DrawingProps) {
  const { width = artwork.width, height = artwork.height, fill, stroke, style, onPress, ...rest } = props;
  const { accessibilityLabel, testID, ...placement } = rest;
  const frameProps = { style: [placement, style], testID };
  const outlineColor = stroke ?? fill ?? artwork.color;
  const picture = (
    <Svg
      width={width}
      height={height}
      viewBox={artwork.viewBox}
      color={outlineColor}
      stroke={outlineColor}
      fill={getFillColor(artwork, fill, stroke)}
      strokeWidth={artwork.strokeWidth}
      strokeLinecap="round"
      strokeLinejoin="round"
      {...(!onPress && frameProps)}
    >
      {content}
    </Svg>
  );
  if (!onPress) return picture;
  return (
    <Pressable
      {...frameProps}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      hitSlop={8}
    >
      {picture}
    </Pressable>
  );
}

/** If an outline icon gets only one colour, the outline has that colour, even if it is passed as `fill`. */
function getFillColor({ isFilled, color }: Artwork, fill?: string, stroke?: string) {
  if (isFilled) return fill ?? stroke ?? color;
  return stroke && fill ? fill : "none";
}
