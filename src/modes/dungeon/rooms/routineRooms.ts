/*
 * Builds the question of a routine room: figure style, text, banner and two answers.
 * `routineQuestion` makes a key from type and sub-type, looks up the scene under it and fills the
 * gaps with defaults. The caller gets a full question even for a type that has no scene.
 */
import { gettext } from '@/core/text/GetTextUtil';
import type { Question } from '@/scene/popups/FigureQuestion';

/**
 * The numbers are also the keys of the scenes and part of the banner names: the bell gives
 * bt_3.png.
 */
export const Room = { bell: 3, tomb: 4, egg: 5, fountain: 6, demon: 7, coinBags: 8 } as const;

/**
 * `other` is left out where the second answer is simply to leave.
 */
type Scene = readonly [style: number, text: string, accept: string, other?: string];

const fountain = (style: number, text: string): Scene => [style, text, gettext('饮下')];

/** By room type; fountains by type and sub-type. */
const SCENES: Readonly<Record<string, () => Scene>> = {
  // Each scene is a function, so its texts are translated when the question is asked and not when
  // the module loads.
  [Room.bell]: () => [90001, gettext('你发现了一个神秘的黄金钟，是否要敲响它...？'), gettext('敲响')],
  [Room.tomb]: () => [90002, gettext('你发现了一个奇怪的小墓碑...'), gettext('归还小精灵')],
  [Room.egg]: () => [90004, gettext('你发现了一个奇怪的蛋...'), gettext('孵化')],
  '6_1': () => fountain(90005, gettext('你发现了一个涌动着生命气息的泉水...')),
  '6_2': () => fountain(90006, gettext('你发现了一个涌动着能量气息的泉水...')),
  '6_3': () => fountain(90007, gettext('你发现了一个涌动着命运气息的泉水...')),
  [Room.demon]: () => [90008, gettext('恶魔传来了低语，似乎想与你达成某种邪恶的交易...'), gettext('支付25%最大生命值')],
  [Room.coinBags]: () => [
    90009,
    gettext('冒险者，这里有一小包凡尼币和一大包被诅咒的凡尼币”\n“你要哪一个？'),
    gettext('一小包凡尼币'),
    gettext('一大包被诅咒的凡尼币'),
  ],
};

/** What a routine room asks. A room of an unknown type can only be left. */
export function routineQuestion(type: number, subType: number, carriesSpirit: boolean): Question {
  // Type 6 with sub-type 2 gives '6_2' and the banner bt_6_2.png. Other types ignore the sub-type.
  const key = type === Room.fountain ? `${type}_${subType}` : String(type);
  const scene = SCENES[key]?.();
  // Without a scene the style is 0, and text and first answer are empty; only leaving remains.
  const [style, text, accept, other = gettext('离开')] = scene ?? [0, '', ''];
  // The tombstone offers its first answer only to a player who carries the spirit.
  const mayAccept = type !== Room.tomb || carriesSpirit;
  return {
    banner: scene ? `bt_${key}.png` : 'bt_bt1.png',
    style,
    text,
    answers: [mayAccept ? accept : '', other],
  };
}
