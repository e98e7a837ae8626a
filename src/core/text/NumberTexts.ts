import { ColorConst } from './ColorConst';
import { GetTextUtil } from './GetTextUtil';
import { TimeTexts } from './TimeTexts';

const { gettext } = GetTextUtil;
const WAN = 10_000;
const YI = 100_000_000;

const DIGITS = ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九'];
const PLACES = ['', '十', '百', '千', '万'];

/** Large numbers in short forms and as Chinese numerals; members of `StringUtil`. */
export class NumberTexts extends TimeTexts {
  private static numerals: { digits: string[]; places: string[] } | null = null;

  /** Whole 万 from the threshold on, whole 亿; what is left over is dropped. */
  static getWanFont(value: number, threshold = 100_000): string {
    if (value >= YI) return inThousands(value) ?? gettext('{0}亿', Math.floor(value / YI));
    if (value >= threshold) return inThousands(value) ?? gettext('{0}万', Math.floor(value / WAN));
    return String(value);
  }

  /** With as many decimals as leave four digits or so; multiples of the unit stay whole. */
  static getWanFont_Fixed(value: number, threshold = 100_000): string {
    const unit = value >= YI ? YI : value >= threshold ? WAN : 1;
    if (unit === 1) return String(value);
    const other = inThousands(value);
    if (other) return other;
    const count = value / unit;
    const word = gettext(unit === YI ? '亿' : '万');
    if (value % unit === 0) return count + word;
    return (count < 100 ? count.toFixed(2) : count < 1000 ? count.toFixed(1) : Math.floor(count)) + word;
  }

  static getWanFont2(value: number): string {
    if (value >= YI) return inThousands(value) ?? gettext('{0}亿', (value / YI).toFixed(2));
    if (value >= WAN) return inThousands(value) ?? gettext('{0}万', (value / WAN).toFixed(2));
    return String(value);
  }

  static getWanFont3(value: number): string {
    if (value >= YI) return inThousands(value) ?? gettext('{0}亿', (value / YI).toFixed(0));
    if (value >= 1_000_000) return inThousands(value) ?? gettext('{0}万', (value / WAN).toFixed(0));
    return String(value);
  }

  /** 12.3k, 1.23M, 1.5亿. */
  static getShortFont(value: number): string {
    const other = inThousands(value);
    if (other) return other;
    const [unit, word] =
      value >= YI ? [YI, gettext('亿')] : value >= 1_000_000 ? [1_000_000, 'M'] : value >= 1000 ? [1000, 'k'] : [1, ''];
    return unit === 1 ? String(value) : (value / unit).toFixed(NumberTexts.checkFitNum(value, unit)) + word;
  }

  /** How many decimals are worth writing when a number is counted in a unit. */
  static checkFitNum(value: number, unit: number): 0 | 1 | 2 {
    const count = value / unit;
    if (count >= 100 || value % unit === 0) return 0;
    // The digits come from whole numbers: 2.3 × 100 lies below 230.
    const first = Math.floor((value * 10) / unit) % 10;
    const second = Math.floor((value * 100) / unit) % 10;
    if (count < 10 && second !== 0) return 2;
    return first !== 0 ? 1 : 0;
  }

  /** Held and needed, finer where the short forms would look alike. */
  static expendGetWanFont(held: number, needed: number): string {
    if (held > 0 && needed > 0 && digits(held) === digits(needed)) {
      const least = Math.min(held, needed);
      const unit = least >= YI ? YI : least >= WAN ? WAN : 0;
      if (unit && Math.floor(held / unit) === Math.floor(needed / unit)) {
        return `${NumberTexts.getWanFont2(held)}/${NumberTexts.getWanFont2(needed)}`;
      }
    }
    return `${NumberTexts.getWanFont(held, WAN)}/${NumberTexts.getWanFont(needed, WAN)}`;
  }

  /** Like `expendGetWanFont`, but no price looks lower than it is: 3.6万 instead of 3万. */
  static getPriceFont(held: number, needed: number): string {
    const short = NumberTexts.expendGetWanFont(held, needed);
    const [unit, template] = needed >= YI ? [YI, '{0}亿'] : [WAN, '{0}万'];
    if (needed < WAN || needed % unit === 0 || short.includes('.') || inThousands(needed)) return short;
    const price = (needed / unit).toFixed(NumberTexts.checkFitNum(needed, unit));
    return `${short.split('/')[0]}/${gettext(template, price)}`;
  }

  /** Held and needed, green when it is enough, else red. */
  static getConsume(held: number, needed: number): string {
    const both = `${NumberTexts.getWanFont(held)}/${NumberTexts.getWanFont(needed)}`;
    return ColorConst.addUBBColor(both, held >= needed ? ColorConst.UBB_GREEN : ColorConst.UBB_RED);
  }

  static getShortNum(value: number): string {
    return value >= YI ? `${Math.floor(value / WAN)}w` : String(value);
  }

  static getShortNum2(value: number): string {
    return value >= YI ? (inThousands(value) ?? gettext('{0}万', Math.floor(value / WAN))) : String(value);
  }

  static str2Point1(value: number | string, decimals = 1): string {
    return Number(value).toFixed(decimals);
  }

  /** Without trailing zeros. */
  static str2Point2(value: number | string, decimals = 1): string {
    const factor = 10 ** decimals;
    return String(Math.round(Number(value) * factor) / factor);
  }

  /** 一十二万三千四百五十六; inner zeros each give a 零. */
  static toChinesNum(value: number | string): string {
    const whole = Number.parseInt(String(value), 10);
    if (!(whole >= 0)) return '';
    if (inEnglish()) return String(whole);
    if (whole < WAN) return numeral(String(whole));
    const low = String(whole % WAN);
    const { places } = NumberTexts.words();
    return numeral(String(Math.floor(whole / WAN))) + places[4] + numeral(low.length < 4 ? `0${low}` : low);
  }

  /** Translated on the first call and kept. */
  static words(): { digits: string[]; places: string[] } {
    NumberTexts.numerals ??= {
      digits: DIGITS.map((word) => gettext(word)),
      places: PLACES.map((word) => word && gettext(word)),
    };
    return NumberTexts.numerals;
  }
}

const THOUSANDS = [
  [1_000_000_000, 'B'],
  [1_000_000, 'M'],
  [1000, 'k'],
] as const;

const inEnglish = () => GetTextUtil.gt?.locale === 'en-US';

/**
 * English counts in thousands and not in 万: the short form in such a language, null in the others. It is cut and not
 * rounded, for 999,999 coins don't buy what costs a million.
 */
function inThousands(value: number): string | null {
  const unit = inEnglish() && THOUSANDS.find(([size]) => value >= size);
  if (!unit) return null;
  const decimals = NumberTexts.checkFitNum(value, unit[0]);
  const steps = 10 ** decimals;
  return (Math.floor((value * steps) / unit[0]) / steps).toFixed(decimals) + unit[1];
}

const digits = (value: number) => String(Math.trunc(value)).length;

function numeral(number: string): string {
  const { digits, places } = NumberTexts.words();
  if (number.length === 1) return digits[Number(number)] ?? '';
  return [...number.replace(/0+$/, '')]
    .map((digit, i) => digits[Number(digit)] + (digit === '0' ? '' : (places[number.length - 1 - i] ?? '')))
    .join('');
}
