import { type Cell, toNumber, toParts, toTime } from '@/config/archive/cells';
import { tsUtils } from '@/core/util/tsUtils';

/** A row that takes over all columns of its table. */
abstract class HouseRow {
  id = 0;

  parse(row: object): void {
    Object.assign(this, row);
  }
}

/** Kept for lookups only. */
export class L_JiaYuanXtRole03 extends HouseRow {}
export class L_JiaYuanXtRole04 extends HouseRow {}
export class L_jiayuanxt_store_01 extends HouseRow {}
export class L_jiayuanxt_store_02 extends HouseRow {}

/** What a resident's box may hold. */
export class L_jiayuanxt_diaoluo_01 extends HouseRow {
  /** item;count */
  wupin = '';
  /** Its weight among the others. */
  gailv = 0;
}

/** A level of building skills. */
export class L_jiayuanxt_ct_01 extends HouseRow {}

/** The idle wood pile. */
export class L_jiayuanxt_guaji_01 extends HouseRow {
  /** The longest idle time in minutes. */
  time = 0;
  /** What one step yields: item;amount|item;amount */
  xiaolv = '';
  /** The length of a step in seconds. */
  xltime = 0;
  /** Efficiency and time by level of favour: of four-star characters, then of the others. */
  jiacheng = '';
  /** Three stages: from;to;picture;effect|…, in 1/10000 of the longest time. */
  xianshi = '';
  private stages: readonly string[][] | undefined;

  getXianShi0(): readonly string[] {
    return this.stage(0);
  }

  getXianShi1(): readonly string[] {
    return this.stage(1);
  }

  getXianShi2(): readonly string[] {
    return this.stage(2);
  }

  private stage(i: number): readonly string[] {
    this.stages ??= toParts(this.xianshi, '|').map((stage) => toParts(stage));
    return this.stages[i] ?? [];
  }
}

/** A trait of buildings. */
export class L_jiayuanxt_jianzhu_01 extends HouseRow {
  /** 101 an attribute trait, 102 a skill trait. */
  type = 0;
  /** The effect with its placeholder; for a skill trait name;effect. */
  jzatt1 = '';
  shuoming = '';
  /** The value of one skill level. */
  qujian = 0;
}

/** A prize of the workshop. */
export class L_jiayuanxt_jzchouka_01 extends HouseRow {
  /** Its place on the page, from 1. */
  xianshi = 0;
  /** 1 to 4. */
  pinzhi = 0;
  /** The picture of its bubble. */
  qipao = '';
  /** caption;item */
  icon = '';
  time: Cell = '';
  /** It comes at the latest after so many draws; 0 for a prize that never must. */
  num3 = 0;

  get_icon_x1(): string {
    return toParts(this.icon)[0] ?? '';
  }

  get_icon_x2(): string {
    return toParts(this.icon)[1] ?? '';
  }
}

/** What a kind of draw costs. */
export class L_jiayuanxt_jzchouka_02 extends HouseRow {
  /** 1 a single draw, 2 ten. */
  type = 0;
  /** item;amount */
  xiaohao = '';

  get_xiaohao_x1(): number {
    return toNumber(toParts(this.xiaohao)[0]);
  }

  get_xiaohao_x2(): number {
    return toNumber(toParts(this.xiaohao)[1]);
  }
}

/** Settings of the street. */
export class L_jiayuanxt_jzsz_01 extends HouseRow {
  /** Length of the far background. */
  bjlen = 0;
  /** The dormitory's square. */
  sslen = 0;
}

/** The permission card. */
export class L_jiayuanxt_quanxian_01 extends HouseRow {
  /** skill;value|… */
  quanxian = '';
  /** line;line */
  miaoshu = '';
  scprice = 0;
  scpayid = 0;
  private lines: readonly string[] | undefined;
  private skills: Readonly<Record<string, number>> | undefined;

  getmiaoshuarr(): readonly string[] {
    return (this.lines ??= toParts(this.miaoshu));
  }

  /** Its bonuses by skill. */
  get_quanxian(): Readonly<Record<string, number>> {
    this.skills ??= Object.fromEntries(
      toParts(this.quanxian, '|')
        .map((pair) => toParts(pair))
        .flatMap(([skill, value]) => (value === undefined ? [] : [[skill, Number(value)]])),
    );
    return this.skills;
  }
}

/** What a character says on the street. */
export class L_jiayuanxt_role_01 extends HouseRow {
  /** The character. */
  yxid = 0;
  /** Lines said unasked, and those said when touched. */
  list_shqp: Cell = '';
  list_djqp: Cell = '';
}

/** How often characters talk on the street. */
export class L_jiayuanxt_role_02 extends HouseRow {
  /** How long a bubble stays, in milliseconds. */
  qpcxtime = 0;
  /** The shortest and the longest pause between two lines, in milliseconds. */
  wenanjg = '';
  /** The chance of a line in 1/10000. */
  wenangl = 0;
  /** How long a touch has no effect after another, in milliseconds. */
  djjiange = 0;
}

/** A level of the dormitory. */
export class L_jiayuanxt_sushe_01 extends HouseRow {
  level = 0;
  icon: Cell = '';
  /** What it costs to reach the level: wood, gold coins, fragments and essence. */
  need = 0;
  jinbi = 0;
  hszbsp = 0;
  syjh = 0;
  /** How many may stand on the street: houses, decorations and statues. */
  jzslsx = 0;
  zsslsx = 0;
  tsslsx = 0;
  /** How many characters may live there. */
  jsgs = 0;
  /** Two bonuses: item;value|item;value, in 1/10000. */
  jc = '';
  /** Milestones only: title;text */
  ssjn = '';
  ssjnicon: Cell = '';
  /** Milestones only: skill;parameter */
  ssjnpz: Cell = '';
  private milestone: readonly [skill: number, parameter: number] | undefined;

  getJcGood0(): readonly string[] {
    return toParts(toParts(this.jc, '|')[0]);
  }

  getJcGood1(): readonly string[] {
    return toParts(toParts(this.jc, '|')[1]);
  }

  get skill(): number {
    return this.readMilestone()[0];
  }

  get skill_parm(): number {
    return this.readMilestone()[1];
  }

  private readMilestone(): readonly [number, number] {
    const [skill, parameter] = this.milestone ?? toParts(this.ssjnpz);
    return (this.milestone ??= [toNumber(skill) || 0, toNumber(parameter) || 0]);
  }
}

const dayTime = (text: string): number => tsUtils.dayTime(toTime(text));

/** A line that characters say on the street. */
export class L_jiayuanxt_wenan_01 extends HouseRow {
  wenan = '';
  /** How long its bubble stays, in milliseconds; 0 for the usual time. */
  watime: Cell = 0;
  /** Its voice, if it has one. */
  yuyin: Cell = '';
  /** Its weight among the others. */
  sxgailv = 0;
  jbdj: Cell = '';
  time: Cell = '';
  /** The level of favour that it asks for: from, to. */
  vec_jbdj: readonly number[] | undefined;
  /** The time of day that it is said at, in seconds: from, to. */
  dayTime: readonly number[] | undefined;

  override parse(row: object): void {
    super.parse(row);
    this.sxgailv = Number(this.sxgailv);
    if (this.jbdj !== '') this.vec_jbdj = toParts(this.jbdj).map(Number);
    if (this.time !== '') this.dayTime = toParts(this.time, '-').map(dayTime);
  }
}
