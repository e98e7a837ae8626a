import { BaseInfo } from '@/core/services/BaseInfo';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { L_Skill_Effect } from './L_Skill_Effect';

/** What is read of an element of the skill document; DOM elements fit. */
export interface SkillElement {
  readonly nodeName: string;
  readonly attributes: Iterable<{ readonly name: string; readonly value: string }>;
  readonly children: Iterable<SkillElement>;
  readonly textContent: string | null;
}

const TYPE_TEXTS = ['被动技能', '主动技能', '天赋技能'];
/** Names of the stage elements by super level. */
const STAGE_TAGS = ['f', 'f1', 'f2', 'f3'];
const STAGE_FIELDS = ['s', 'r', 'n', 'd', 'iar', 'sid', 'rotation'] as const;

const attributesOf = (element: SkillElement): Record<string, string> =>
  Object.fromEntries(Array.from(element.attributes, ({ name, value }) => [name, value]));

function readStage(element: SkillElement): L_Skill_Effect {
  const stage = new L_Skill_Effect();
  const attributes = attributesOf(element);
  for (const field of STAGE_FIELDS) stage[field] = Number(attributes[field]) || 0;
  return stage;
}

/** One skill of the skill document: cooldown, cost, texts and the stages that a cast shows. */
export class L_Skill extends BaseInfo {
  id = 0;
  isMine = false;
  isOpen = false;
  level = 0;
  /** 0 passive, 1 active, 2 talent. */
  type = 1;
  /** Milliseconds: one value for all levels, or one for each level joined by ",". */
  cd = '';
  /** Mana for each level above 1, and at level 1. */
  a = 0;
  d = 0;
  /** Milliseconds that the projectile takes for a cell. */
  gtime = 0;
  desc: string | null = null;
  exDesc = '';
  /** Engine time at which the cooldown last started. */
  startTime = 0;
  train: unknown[][] = [];
  superLevel = 0;
  /** The stages by super level. */
  resList: L_Skill_Effect[][] = [];
  // Not used by the client.
  curTrain = 0;
  maxLevel = 0;
  maxTrain = 10_000;
  book = 0;
  bookNum = 1;
  name: string | null = null;
  jobs = 0;
  di = -1;
  sindex = 0;
  rune = 0;
  runenumberegral = 0;
  yuan = 0;
  cooldowns = 0;
  defNo = 0;
  isl = -1;
  sid = 0;
  sr = 99;
  zhanli = 0;

  analyze(element: SkillElement): void {
    const children = [...element.children];
    for (const field of ['desc', 'exDesc'] as const) {
      const text = children.find((child) => child.nodeName === field)?.textContent;
      // The document writes its rich-text tags with square brackets.
      if (text != null) this[field] = text.replaceAll('[', '<').replaceAll(']', '>');
    }
    this.parse(attributesOf(element));
    this.train = STAGE_TAGS.map(() => []);
    this.resList = STAGE_TAGS.map((tag) => children.filter((child) => child.nodeName === tag).map(readStage));
  }

  /** NaN for a level beyond the listed ones. */
  getCd(level = -1): number {
    const values = this.cd.split(',');
    const wanted = level === -1 ? this.level : level;
    if (values.length === 1) return Number(values[0]);
    return wanted === 0 ? 0 : Number(values[wanted - 1]);
  }

  getCostMp(): number {
    return this.isMine && this.isOpen ? Math.trunc(this.a * (this.level - 1) + this.d) : 0;
  }

  getTypeStr(): string {
    const text = TYPE_TEXTS[this.type];
    return text ? GetTextUtil.gettext(text) : '';
  }

  /** An empty effect when the skill has no such stage. */
  getRes(superLevel: number, stage: number): L_Skill_Effect {
    return this.resList[superLevel]?.find((effect) => effect.s === stage) ?? new L_Skill_Effect();
  }
}
