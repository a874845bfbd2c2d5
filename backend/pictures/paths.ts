// SVG paths for drawings of 400 by 500 units. Symmetric shapes have their vertical axis at x = 200.

/** The end point of a straight line, or the two control points and the end point of a curve. */
export type PathStep = [x: number, y: number] | [x1: number, y1: number, x2: number, y2: number, x: number, y: number];

const axis = 200;
const round = (value: number) => Math.round(value * 10) / 10;
const point = (x: number, y: number) => `${round(x)} ${round(y)}`;

const getEndPoint = (step: PathStep): [number, number] => (step.length === 2 ? step : [step[4], step[5]]);

function toPathData(steps: PathStep[], x: (value: number) => number) {
  return steps
    .map((step) => {
      if (step.length === 2) return `L${point(x(step[0]), step[1])}`;
      const [x1, y1, x2, y2, toX, toY] = step;
      return `C${point(x(x1), y1)} ${point(x(x2), y2)} ${point(x(toX), toY)}`;
    })
    .join("");
}

function reverseSteps(start: [number, number], steps: PathStep[]): PathStep[] {
  const points = [start, ...steps.map(getEndPoint)];
  return steps
    .map((step, index): PathStep => {
      const [toX, toY] = points[index] ?? start;
      return step.length === 2 ? [toX, toY] : [step[2], step[3], step[0], step[1], toX, toY];
    })
    .reverse();
}

/** The steps describe the right half, from the top of the axis to its bottom. x is the distance from the axis. */
export function symmetricPath(start: [number, number], ...steps: PathStep[]) {
  const right = (value: number) => axis + value;
  const left = (value: number) => axis - value;
  return `M${point(right(start[0]), start[1])}${toPathData(steps, right)}${toPathData(reverseSteps(start, steps), left)}Z`;
}

/** Returns a closed shape and its mirror image. x is the distance from the axis. */
export function mirroredPaths(start: [number, number], ...steps: PathStep[]) {
  return [axis, -axis].map((side) => {
    const x = (value: number) => (side > 0 ? axis + value : axis - value);
    return `M${point(x(start[0]), start[1])}${toPathData(steps, x)}Z`;
  });
}

/** Like `mirroredPaths`, but with open lines, for folds and seams. */
export function mirroredLines(start: [number, number], ...steps: PathStep[]) {
  return mirroredPaths(start, ...steps)
    .map((path) => path.slice(0, -1))
    .join("");
}

export const circlePath = (x: number, y: number, radius: number) =>
  `M${point(x - radius, y)}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0Z`;

export const boxPath = (x: number, y: number, width: number, height: number, radius = 0) =>
  `M${point(x + radius, y)}h${width - 2 * radius}q${radius} 0 ${radius} ${radius}v${height - 2 * radius}q0 ${radius} ${-radius} ${radius}h${-(width - 2 * radius)}q${-radius} 0 ${-radius} ${-radius}v${-(height - 2 * radius)}q0 ${-radius} ${radius} ${-radius}Z`;

/** A fold of cloth, pointed at both ends. `width` is its width in the middle, and `bend` moves the middle sideways. */
export function foldPath(x1: number, y1: number, x2: number, y2: number, width: number, bend = 0) {
  const [x, y] = [(x1 + x2) / 2 + bend, (y1 + y2) / 2];
  return `M${point(x1, y1)}Q${point(x + width, y)} ${point(x2, y2)}Q${point(x - width, y)} ${point(x1, y1)}Z`;
}
