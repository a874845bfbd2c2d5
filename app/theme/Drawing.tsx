import { type ComponentType, type ElementType, type ReactNode, useEffect, useState } from "react";
import type { ImageRequireSource, StyleProp, ViewStyle } from "react-native";
import Svg, { Circle, Ellipse, G, Line, Path, Polygon, Polyline, Rect } from "react-native-svg";
import type { Artwork, Shape } from "./artwork/Artwork";
import type { letteringPaths } from "./artwork/letteringPaths";

type DrawingProps = {
  width?: number;
  height?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** An icon or logo: `<Drawing width={16} height={16} color="white" />`. */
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
    const { width = artwork.width, height = artwork.height, color = artwork.color, style, testID } = props;
    content ??= artwork.shapes().map(renderShape);
    return (
      <Svg
        width={width}
        height={height}
        viewBox={artwork.viewBox}
        color={color}
        stroke={color}
        fill={artwork.isFilled ? color : "none"}
        strokeWidth={artwork.strokeWidth}
        strokeLinecap="round"
        strokeLinejoin="round"
        style={style}
        testID={testID}
      >
        {content}
      </Svg>
    );
  };
  drawingCache.set(artwork, component);
  return component;
}

function renderShape([tag, attributes]: Shape, index: number) {
  const Element = svgElements[tag] ?? Path;
  return <Element {...attributes} key={index} />;
}
