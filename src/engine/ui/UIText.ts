import type { Align, VAlign } from './schema';
import { UIObject } from './UIObject';

/** A plain text: markup in it shows as it stands. */
export declare class UIText extends UIObject {
  color: string;
  fontSize: number;
  bold: boolean;
  align: Align;
  verticalAlign: VAlign;
  stroke: string;
  strokeWidth: number;
  singleLine: boolean;
  lineSpacing: number;
  autoSize: 'none' | 'size' | 'height' | 'shrink';
  readonly textWidth: number;
  readonly textHeight: number;
}
