import { UIObject } from './UIObject';

/** A drawn shape. */
export declare class UIGraph extends UIObject {
  color: string;
  drawRect(lineWidth: number, line: string, fill: string, radius?: number): void;
  drawEllipse(lineWidth: number, line: string, fill: string): void;
  drawPolygon(points: readonly number[], fill: string): void;
}
