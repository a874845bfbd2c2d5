import { type ComponentType, type ElementType, type ReactNode, useEffect, useState } from "react";
import { type ImageRequireSource, Pressable, type StyleProp, type ViewStyle } from "react-native";
import Svg, { Circle, Ellipse, G, Line, Path, Polygon, Polyline, Rect } from "react-native-svg";
import type { Artwork, Shape } from "./artwork/Artwork";
import type { markNames } from "./artwork/markNames";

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

type Names = typeof markNames;

let fetched: Names | undefined;

/** Also called ahead, so that marks are whole when the connection is lost. */
export async function fetchMarkNames(): Promise<Names> {
  fetched ??= (await import("./artwork/markNames")).markNames;
  return fetched;
}

function Lettering({ name, ...paint }: { name: keyof Names }) {
  const [names, setNames] = useState(fetched);
  useEffect(() => {
    if (!names) fetchMarkNames().then(setNames, () => {});
  }, [names]);
  return names && <Path {...paint} d={names[name]} />;
}

const elements: Record<string, ElementType> = {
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

const made = new Map<Artwork, Drawing>();

/** The component that shows an artwork, the same one each time. */
export function drawing(artwork: Artwork): Drawing {
  const known = made.get(artwork);
  if (known) return known;
  // Made once: a list that draws a heart on each of its cards compares them no further.
  let content: ReactNode;
  const component = (props: DrawingProps) => {
    content ??= artwork.shapes().map(element);
    return draw(artwork, content, props);
  };
  made.set(artwork, component);
  return component;
}

function element([tag, paint]: Shape, index: number) {
  const Element = elements[tag] ?? Path;
  return <Element {...paint} key={index} />;
}

function draw(artwork: Artwork, content: ReactNode, props: DrawingProps) {
  const { width = artwork.width, height = artwork.height, fill, stroke, style, onPress, ...rest } = props;
  const { accessibilityLabel, testID, ...placement } = rest;
  const place = [placement, style];
  const outline = stroke ?? fill ?? artwork.color;
  const picture = (
    <Svg
      width={width}
      height={height}
      viewBox={artwork.box}
      color={outline}
      stroke={outline}
      fill={inside(artwork, fill, stroke)}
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
function inside({ solid, color }: Artwork, fill?: string, stroke?: string) {
  if (solid) return fill ?? stroke ?? color;
  return (stroke && fill) ?? "none";
}
