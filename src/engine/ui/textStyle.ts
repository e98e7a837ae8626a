import { TextStyle } from 'pixi.js';

/** The style of a text, apart from its colour where that can be a tint. */
export interface TextLook {
  size: number;
  color: string;
  bold: boolean;
  italic: boolean;
  stroke: string;
  strokeWidth: number;
  shadow: string;
  letterSpacing: number;
  lineHeight: number;
  align: 'left' | 'center' | 'right';
}

const styles = new Map<string, TextStyle>();
const families = new Map<string, string[]>();

/** The font of a text as a canvas takes it. */
export function fontOf(family: string, size: number, bold: boolean, italic: boolean): string {
  return `${italic ? 'italic' : 'normal'} normal ${bold ? 'bold' : 'normal'} ${size}px ${family}`;
}

/**
 * Text without a stroke is drawn in white and tinted: another colour costs nothing, and equal texts share a picture.
 * Emoji bring their own colours and can't be tinted.
 */
export function isTinted(look: TextLook, text: string): boolean {
  return !look.strokeWidth && !look.shadow && !/[\ud83c-\ud83e]/.test(text);
}

/** Text that must shrink keeps its weight: the stroke shrinks with it. */
export function borderAt(look: TextLook, share: number): number {
  return share < 1 ? Math.round(look.strokeWidth * share * 2) / 2 : look.strokeWidth;
}

/** One style for all texts that look alike. */
export function styleOf(look: TextLook, family: string, tinted: boolean): TextStyle {
  const { size, bold, italic, stroke, strokeWidth, shadow, letterSpacing, lineHeight, align } = look;
  const color = tinted ? '#ffffff' : look.color;
  const key = `${family}|${size}|${color}|${bold}|${italic}|${stroke}|${strokeWidth}|${shadow}|${letterSpacing}|${lineHeight}|${align}`;
  let style = styles.get(key);
  if (!style) {
    let fontFamily = families.get(family);
    if (!fontFamily) families.set(family, (fontFamily = family.split(',').map((one) => one.trim())));
    style = new TextStyle({
      fontFamily,
      fontSize: size,
      fill: color,
      fontWeight: bold ? 'bold' : 'normal',
      fontStyle: italic ? 'italic' : 'normal',
      letterSpacing,
      lineHeight,
      align,
      stroke: strokeWidth ? { color: stroke || '#000000', width: strokeWidth, join: 'round' } : undefined,
      dropShadow: shadow ? { color: shadow, distance: 2, angle: Math.PI / 3, blur: 0, alpha: 1 } : false,
    });
    styles.set(key, style);
  }
  return style;
}
