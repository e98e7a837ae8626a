/*
 * Turns a named silhouette into SVG markup that looks painted and raised. `paintedShape` layers a
 * blurred shadow, a dark outline, a thinner one in the deep tone and then the body, and later
 * layers cover the earlier ones. Gradients and filters are registered on the `Drawing` that is
 * passed in, so the markup has to be added to that same drawing.
 */
import type { Ramp } from './palette';
import { islands, outline } from './shapes';
import { type Drawing, g, path } from './svg';

/** Light from the upper left on softly rounded edges. */
function relief(d: Drawing, scale: number): string {
  const light = '<feDistantLight azimuth="235" elevation="';
  // Blur and surface height grow with the scale, so the bevel keeps its proportions: size 256
  // arrives here as 1 and blurs by 3.2, size 64 as 0.25 and blurs by 0.8.
  return d.filter(
    `<feGaussianBlur in="SourceAlpha" stdDeviation="${3.2 * scale}" result="b"/>` +
      `<feSpecularLighting in="b" surfaceScale="${5 * scale}" specularConstant=".9" specularExponent="18" lighting-color="#fff" result="s">${light}42"/></feSpecularLighting>` +
      '<feComposite in="s" in2="SourceAlpha" operator="in" result="shine"/>' +
      `<feDiffuseLighting in="b" surfaceScale="${4 * scale}" diffuseConstant="1.15" lighting-color="#fff" result="f">${light}55"/></feDiffuseLighting>` +
      '<feBlend in="SourceGraphic" in2="f" mode="multiply" result="m"/>' +
      '<feComposite in="m" in2="SourceAlpha" operator="in" result="body"/>' +
      '<feComposite in="shine" in2="body" operator="arithmetic" k2=".75" k3="1"/>',
    'shape',
  );
}

/**
 * `userSpaceOnUse` ties the gradient to the coordinates of the silhouette, so separate islands
 * share one fall of light instead of each starting its own.
 */
const tone = (d: Drawing, [light, bright, middle, deep]: Ramp): string =>
  d.def(
    '<linearGradient id="@" gradientUnits="userSpaceOnUse" x1="110" y1="10" x2="400" y2="510">' +
      `<stop offset="0" stop-color="${light}"/><stop offset=".3" stop-color="${bright}"/>` +
      `<stop offset=".64" stop-color="${middle}"/><stop offset="1" stop-color="${deep}"/></linearGradient>`,
  );

export interface Painted {
  main: Ramp;
  trim?: Ramp | undefined;
  /** Colour of the light behind; none without it. */
  glow?: Ramp | undefined;
}

/** A silhouette as a painted, raised thing in a box of that size. */
export function paintedShape(d: Drawing, name: string, look: Painted, x: number, y: number, size: number): string {
  const whole = outline(name);
  const scale = size / 512;
  const transform = `translate(${x} ${y}) scale(${scale})`;
  const parts = islands(name);
  // The first island sets the measure, so there must be at least one. If its area is 1000, islands
  // from 280 up take the main colour and smaller ones the trim.
  const large = parts[0]!.area * 0.28;
  const round = { 'stroke-linejoin': 'round' };
  const [, , , deep] = look.main;
  const main = tone(d, look.main);
  const trim = look.trim ? tone(d, look.trim) : main;
  const shadow = [x - size / 8, y - size / 8, size * 1.25, size * 1.25] as const;
  const body = parts.map((part) => path(part.d, { fill: part.area >= large ? main : trim })).join('');
  return [
    g(
      { filter: d.blur(12 * scale, shadow), opacity: 0.6 },
      g(
        { transform: `translate(${x + 7 * scale} ${y + 16 * scale}) scale(${scale})` },
        path(whole, { stroke: '#000', 'stroke-width': 16 }),
      ),
    ),
    path(whole, { transform, fill: '#120c14', stroke: '#120c14', 'stroke-width': 28, ...round }),
    path(whole, { transform, fill: deep, stroke: deep, 'stroke-width': 13, ...round }),
    g({ filter: relief(d, scale / 0.5) }, g({ transform }, body)),
  ].join('');
}
