/*
 * Converts numeric colours to hex strings and wraps texts in colour markup or brackets. There are
 * two kinds of markup: bracketed colour tags, as `addUBBColor` writes them, and HTML-style font
 * elements. Numeric constants suit `getHtmlColor`, which converts them first, while the string
 * ones can go straight into `addUBBColor` or `getHtmlColor2`. Nothing is stored between calls.
 */
import { use } from '../registry';

/**
 * Red, green and blue, each 0 to 255: 0xad725e gives 173, 114, 94. Bits above the lowest 24 are
 * dropped.
 */
const channels = (color: number) => [(color >> 16) & 255, (color >> 8) & 255, color & 255];

/** The colours that windows use, and the markup that puts texts in them. */
export class ColorConst {
  static readonly G = 0x00ff00;
  static readonly H = 0xad725e;
  static readonly K = 0xff0000;
  static readonly RED = 0xff0000;
  static readonly Color12 = 0x999999;
  static readonly GOLDEN = 0xfff000;
  static readonly WHITE = 0xffffff;
  static readonly BLUE = 0x6fc0ff;
  static readonly ZISE = 0x9900ff;
  static readonly CHENGSE = 0xff6600;

  static readonly UBB_BLUE = '#6FC0FF';
  static readonly UBB_RED = '#FF0000';
  static readonly UBB_WHITE = '#FFFFFF';
  static readonly UBB_GREEN = '#01e906';
  static readonly UBB_CHENG = '#FF9933';
  static readonly UBB_YEALOW = '#CCFF00';
  static readonly UBB_GOLD = '#fff000';
  static readonly UBB_GRAY = '#DFD7CE';
  static readonly UBB_BLACK = '#434340';

  /** 0xff0000 as #ff0000. */
  static getSymbolColor(color: number): string {
    // Each channel needs two digits: without the padding, 0x00ff00 would come out as #0ff0.
    return `#${channels(color)
      .map((channel) => channel.toString(16).padStart(2, '0'))
      .join('')}`;
  }

  static addUBBColor(text: string | number, color: string): string {
    return `[color=${color}]${text}[/color]`;
  }

  /** In the colour of an item quality; white for a quality that has none. */
  static addUbbQuanlityColor(text: string | number, quality: number | string): string {
    // Looked up at each call, not when the module loads, so LocalConfig need only be registered by
    // then. A quality may come as text, such as "3".
    const color = use('LocalConfig').mQualityHTMLColor[Number(quality)];
    return ColorConst.addUBBColor(text, color ?? ColorConst.UBB_WHITE);
  }

  static getHtmlColor(text: string | number, color: number, size = 12): string {
    return ColorConst.getHtmlColor2(text, ColorConst.getSymbolColor(color), size);
  }

  static getHtmlColor2(text: string | number, color: string, size = 12): string {
    return `<font color='${color}' size='${size}'>${text}</font>`;
  }

  static getCenter(text: string | number): string {
    return `<font><p align='center'>${text}</p></font>`;
  }

  static kuohao(text: string | number): string {
    return `(${text})`;
  }

  static kuohao2(text: string | number): string {
    return `[${text}]`;
  }

  static kuohao3(text: string | number): string {
    return `「${text}」`;
  }

  static kuohao4(text: string | number): string {
    return `【${text}】`;
  }

  static kuohao5(text: string | number): string {
    return `（${text}）`;
  }
}
