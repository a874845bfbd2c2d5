import { type ComponentType, type ElementType, type ReactNode, useEffect, useState } from "react";
import { type ImageRequireSource, Pressable, type StyleProp, type ViewStyle } from "react-native";
import Svg, { Circle, Ellipse, G, Line, Path, Polygon, Polyline, Rect } from "react-native-svg";
import type { Artwork, Shape } from "./artwork/Artwork";
import type { letteringPaths } from "./artwork/letteringPaths";

type Placement = Pick<ViewStyle, "marginLeft" | "marginRight" | "marginTop" | "position" | "right">;

export type DrawingProps = Placement & {
  /** A side that isn't given keeps its natural length. */
  width?: number;
  height?: number;
  fill?: string;
  stroke?: string;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  /** What a screen reader says of a drawing that can be pressed. */
  accessibilityLabel?: string;
  testID?: string;
};

/** An icon, logo or mark, drawn sharp at any size: `<Drawing width={16} height={16} stroke="white" />`. */
export type Drawing = ComponentType<DrawingProps>;

/** A packaged picture, given as the `source` of an image view. */
export type Picture = ImageRequireSource;

type LetteringPaths = typeof letteringPaths;

let loadedPaths: LetteringPaths | undefined;

/** Also called ahead, so that marks are whole when the connection is lost. */
export async function loadLetteringPaths(): Promise<LetteringPaths> {
  loadedPaths ??= (await import("./artwork/letteringPaths")).letteringPaths;
  return loadedPaths;
}

function Lettering({ name, ...paint }: { name: keyof LetteringPaths }) {
  const [names, setNames] = useState(loadedPaths);
  useEffect(() => {
    if (!names) loadLetteringPaths().then(setNames, () => {});
  }, [names]);
  return names && <Path {...paint} d={names[name]} />;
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

/** The component that shows an artwork, the same one each time. */
export function createDrawing(artwork: Artwork): Drawing {
  const known = drawingCache.get(artwork);
  if (known) return known;
  // Made once: a list that draws a heart on each of its cards compares them no further.
  let content: ReactNode;
  const component = (props: DrawingProps) => {
    content ??= artwork.shapes().map(renderShape);
    return renderDrawing(artwork, content, props);
  };
  drawingCache.set(artwork, component);
  return component;
}

function renderShape([tag, paint]: Shape, index: number) {
  const Element = svgElements[tag] ?? Path;
  return <Element {...paint} key={index} />;
}

function renderDrawing(artwork: Artwork, content: ReactNode, props: DrawingProps) {
  const { width = artwork.width, height = artwork.height, fill, stroke, style, onPress, ...rest } = props;
  const { accessibilityLabel, testID, ...placement } = rest;
  const place = [placement, style];
  const outline = stroke ?? fill ?? artwork.color;
  const picture = (
    <Svg
      width={width}
      height={height}
      viewBox={artwork.viewBox}
      color={outline}
      stroke={outline}
      fill={getFillColor(artwork, fill, stroke)}
      strokeWidth={artwork.strokeWidth}
      strokeLinecap="round"
      strokeLinejoin="round"
      style={onPress ? undefined : place}
      testID={onPress ? undefined : testID}
    >
      {content}
    </Svg>
  );
  if (!onPress) return picture;
  return (
    <Pressable accessibilityRole="button" {...{ accessibilityLabel, testID, onPress }} style={place} hitSlop={8}>
      {picture}
    </Pressable>
  );
}

/** An icon in outlines takes its colour from either property; it is filled only when both are given. */
function getFillColor({ isFilled, color }: Artwork, fill?: string, stroke?: string) {
  if (isFilled) return fill ?? stroke ?? color;
  return (stroke && fill) ?? "none";
}
