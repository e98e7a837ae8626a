import { rich, text, type UseOptions } from '@/engine/ui/author';
import type { NodeDef, NodeOptions, Rect, TextStyle } from '@/engine/ui/schema';

/** Text styles: light ones on ink, dark ones on paper. None is smaller than 18. */
export const styles = {
  /** Names of windows. */
  headline: {
    size: 34,
    bold: true,
    color: '#ffecb8',
    stroke: '#2b1405',
    strokeWidth: 5,
    valign: 'middle',
    keepsLine: true,
  },
  /** Names of panels and dialogs. */
  title: {
    size: 26,
    bold: true,
    color: '#ffecb8',
    stroke: '#2b1405',
    strokeWidth: 4,
    valign: 'middle',
    keepsLine: true,
  },
  body: { size: 22, color: '#e9edfa', valign: 'middle', keepsLine: true },
  hint: { size: 18, color: '#a9b8de', valign: 'middle' },
  /** Amounts over pictures. */
  number: {
    size: 20,
    bold: true,
    color: '#ffffff',
    stroke: '#0b0d18',
    strokeWidth: 4,
    align: 'right',
    valign: 'middle',
  },
  /** Names in the colour of a quality, legible on ink and on paper. */
  name: {
    size: 22,
    bold: true,
    color: '#ffffff',
    stroke: '#141022',
    strokeWidth: 4,
    valign: 'middle',
    keepsLine: true,
  },
  gold: {
    size: 22,
    bold: true,
    color: '#ffd873',
    stroke: '#2b1405',
    strokeWidth: 3,
    valign: 'middle',
    keepsLine: true,
  },
  /** On paper. */
  paperTitle: { size: 26, bold: true, color: '#6b3514', valign: 'middle', keepsLine: true },
  paper: { size: 22, color: '#434340', valign: 'middle', keepsLine: true },
  paperHint: { size: 18, color: '#8a6a44', valign: 'middle' },
} as const satisfies Readonly<Record<string, TextStyle>>;

export type Style = keyof typeof styles;

/** A text in one of the styles; `more` changes single properties of it. */
export function label(
  rect: Rect,
  value = '',
  style: Style = 'body',
  more: TextStyle = {},
  options: NodeOptions = {},
): NodeDef<'text'> {
  return text(rect, value, { ...styles[style], ...more }, options);
}

/** The same for a text that comes with colours: names of items, costs, what the tables say. */
export function richLabel(
  rect: Rect,
  value = '',
  style: Style = 'body',
  more: TextStyle = {},
  options: NodeOptions = {},
): NodeDef<'rich'> {
  return rich(rect, value, { ...styles[style], ...more }, options);
}

export type { UseOptions };
