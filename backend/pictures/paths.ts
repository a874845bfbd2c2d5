// SVG paths for drawings of 400 by 500 units. Symmetric shapes have their vertical axis at x = 200.

export type Point = [x: number, y: number];
/** Two control points and the end point. */
export type Curve = [x1: number, y1: number, x2: number, y2: number, x: number, y: number];
/** The end point of a straight line, or a curve. */
export type PathStep = Point | Curve;

const axis = 200;
const roundToTenth = (value: number) => Math.round(value * 10) / 10;
const formatPoint = (x: number, y: number) => `${roundToTenth(x)} ${roundToTenth(y)}`;

type MoveX = (distance: number) => number;
const toRightOfAxis: MoveX = (distance) => axis + distance;
const toLeftOfAxis: MoveX = (distance) => axis - distance;

const getStepEndPoint = (step: PathStep): Point => (step.length === 2 ? step : [step[4], step[5]]);

function toPathData(steps: PathStep[], moveX: MoveX) {
  const commands = steps.map((step) => {
    if (step.length === 2) return `L${formatPoint(moveX(step[0]), step[1])}`;
    const [x1, y1, x2, y2, endX, endY] = step;
    return `C${formatPoint(moveX(x1), y1)} ${formatPoint(moveX(x2), y2)} ${formatPoint(moveX(endX), endY)}`;
  });
  return commands.join("");
}

/** A reversed step ends where the original one starts. */
function reversePathSteps(start: Point, steps: PathStep[]): PathStep[] {
  const startPoints = [start, ...steps.map(getStepEndPoint)];
  const reversed = steps.map((step, index): PathStep => {
    const [endX, endY] = startPoints[index] ?? start;
    if (step.length === 2) return [endX, endY];
    const [x1, y1, x2, y2] = step;
    return [x2, y2, x1, y1, endX, endY];
  });
  return reversed.reverse();
}

/** The steps draw the right half, from the top of the shape to its bottom. x is the distance from the vertical axis. */
export function symmetricPath(start: Point, ...steps: PathStep[]) {
  const rightHalf = toPathData(steps, toRightOfAxis);
  const leftHalf = toPathData(reversePathSteps(start, steps), toLeftOfAxis);
  return `M${formatPoint(axis + start[0], start[1])}${rightHalf}${leftHalf}Z`;
}

/** Returns a line and its mirror image, for folds and seams. x is the distance from the axis. */
const mirrorLine = (start: Point, steps: PathStep[]) =>
  [toRightOfAxis, toLeftOfAxis].map((moveX) => `M${formatPoint(moveX(start[0]), start[1])}${toPathData(steps, moveX)}`);

export const mirroredLines = (start: Point, ...steps: PathStep[]) => mirrorLine(start, steps).join("");

/** Returns a closed shape and its mirror image. */
export const mirroredPaths = (start: Point, ...steps: PathStep[]) => mirrorLine(start, steps).map((line) => `${line}Z`);

export const circlePath = (x: number, y: number, radius: number) =>
  `M${formatPoint(x - radius, y)}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0Z`;

export const boxPath = (x: number, y: number, width: number, height: number, radius: number) =>
  `M${formatPoint(x + radius, y)}h${width - 2 * radius}q${radius} 0 ${radius} ${radius}v${height - 2 * radius}q0 ${radius} ${-radius} ${radius}h${-(width - 2 * radius)}q${-radius} 0 ${-radius} ${-radius}v${-(height - 2 * radius)}q0 ${-radius} ${radius} ${-radius}Z`;

/** A pointed strip from one point to another. `width` is its width in the middle, which `bend` moves sideways. */
export type Strip = [x1: number, y1: number, x2: number, y2: number, width: number, bend?: number];

/** For folds and highlights. */
export const createStripPaths = (...strips: Strip[]) =>
  strips
    .map(([x1, y1, x2, y2, width, bend = 0]) => {
      const [start, end] = [formatPoint(x1, y1), formatPoint(x2, y2)];
      const [middleX, middleY] = [(x1 + x2) / 2 + bend, (y1 + y2) / 2];
      return `M${start}Q${formatPoint(middleX + width, middleY)} ${end}Q${formatPoint(middleX - width, middleY)} ${start}Z`;
    })
    .join("");

export const fillPath = (path: string, fill: string, attributes = "") =>
  `<path d="${path}" fill="${fill}" ${attributes}/>`;
export const strokePath = (path: string, color: string, width = 1.2, opacity = 0.45) =>
  `<path d="${path}" stroke="${color}" stroke-width="${width}" stroke-opacity="${opacity}" fill="none" stroke-linecap="round"/>`;
