import { clock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import { type UIList, UIRoot } from '@/engine/ui';
import { textFaults } from '../audit/inspect';
import { latency } from '../kit/latency';
import { inLanguage, pass, tap, touch, until } from '../kit/scenes';
import { find, reachable, sees, texts } from '../kit/screen';
import { fingertip, nextGoal, shown, textsIn, wordsAt } from './cues';
import { BAR, canTap, isFighting, isInPlay, press, walk, write } from './moves';

/**
 * Somebody who plays for the first time. They know no map and no order of steps: they look at the screen, do what it
 * asks for, and look again. Whatever the game fails to show leaves them stuck.
 */

/** All that is in their head; plain data, so that it outlasts a page. */
export interface Newcomer {
  name: string;
  sex: 'man' | 'woman';
  skips: boolean;
  /** Everything that they have met, in its order. */
  met: Step[];
}

export interface Step {
  kind: keyof typeof CUES;
  /** The words that came with it. */
  text: string;
}

export const newcomer = (name: string, sex: Newcomer['sex'], skips = false): Newcomer => ({
  name,
  sex,
  skips,
  met: [],
});

interface Cue {
  /** The class of the window that it belongs to. */
  window: string;
  /** Its words while it shows, otherwise a falsy value. */
  see(who: Newcomer): string | false | null;
  act(who: Newcomer): Promise<unknown>;
}

const GLANCE = 200;
/** Milliseconds for which words have to stand still to be read. */
const READING = 500;
/** The same for what opens with a show. */
const SHOW = 1500;
const SHOWY: readonly string[] = ['plotChoice', 'fog', 'blessing', 'settlement'];
/** Without anything new for this long, a player gives up. */
const PATIENCE = 90_000;
const ANYWHERE = { x: 640, y: 690 };
const HUD = 'BattleMainUI';
const BAG = 'NumenBagWindow';
const TASKS = `${HUD}/n14`;
/** The words of a window that is still playing its opening. */
const UNREADY = '...';

const wait = () => pass(GLANCE);
/** Whoever is spoken to hears the next line before walking on, though its speaker may have yet to come. */
async function listenOn(): Promise<void> {
  await wait();
  for (let silence = 0; !wordsAt('chat') && silence < 4 * latency.ms; silence += GLANCE) await wait();
}
const tapAnywhere = () => touch(ANYWHERE);
const button = (simplified: string, english: string) => `"${inLanguage(simplified, english)}"`;
const windowCue = (name: string, act: Cue['act'], words = () => wordsAt(name) || name): Cue => ({
  window: name,
  see: words,
  act,
});
const hasRead = ({ met }: Newcomer, words: string) => met.some(({ text }) => text.includes(words));

const guideFinger = () => fingertip('NGRegionShow/finger/body', { x: 0, y: 0 });
const skillFinger = () => fingertip(`${BAR}/shouzhi`, { x: 72, y: 72 });
const lineUpFinger = () => fingertip('PrepareForBattleWindow/yindao/body', { x: 0, y: 0 });
const mainTask = () => wordsAt(`${TASKS}/#0`);

/** The cell of the bag that has a green arrow. */
function betterGear(): string | undefined {
  const list = `${BAG}/list`;
  const cells = Array.from({ length: (find(list) as UIList).numItems }, (_, i) => `${list}/#${i}`);
  return cells.find((cell) => shown(`${cell}/point3`));
}

/** What lies in front comes first. */
const CUES = {
  alert: windowCue('AlertTip', () => press(`AlertTip/${button('确定', 'OK')}`)),
  loading: windowCue('DxcLoading', wait, () => 'loading'),
  dungeonPlot: windowCue('JuqingWindow', tapAnywhere),
  revive: windowCue(
    'FuhuoTip',
    () => press('FuhuoTip/btn_fh'),
    () => 'revive',
  ),
  guideTalk: windowCue('NewGuildTalk', tapAnywhere),
  highlight: {
    window: 'NGRegionShow',
    see: () => guideFinger() && wordsAt('NGRegionShow'),
    async act() {
      await pass(READING);
      await touch(guideFinger() ?? ANYWHERE);
    },
  },
  pictureGuide: windowCue('GuideWin', tapAnywhere),
  nameQuestion: windowCue('NominateWin', () => press('NominateWin/btn_sure')),
  naming: {
    window: 'NewCreatRoleWin',
    see: () => 'name and sex',
    async act({ name, sex }) {
      await press(`NewCreatRoleWin/${sex === 'man' ? 'n18' : 'n19'}`);
      await write('NewCreatRoleWin/txt_input', name);
      await tap('NewCreatRoleWin/btn_sure');
    },
  },
  plotChoice: windowCue(
    'ZhanYiTalk',
    () => press('ZhanYiTalk/list/#0'),
    () => wordsAt('ZhanYiTalk/list'),
  ),
  plot: windowCue('ZhanYiPlot', () => touch(reachable('ZhanYiPlot/btn_next') ?? ANYWHERE)),
  skipQuestion: windowCue('SkipTheNoviceWindow', async ({ skips }) => {
    await press(`SkipTheNoviceWindow/${skips ? button('跳过教学', 'Skip Tutorial') : 'n2/#0'}`);
    await tap('SkipTheNoviceWindow/n3');
  }),
  fog: windowCue('BackFogOpenEye', wait),
  spring: windowCue('StoryWaterUI', () => press(button('饮下', 'Drink'))),
  outcome: windowCue('StoryResUI', () => press('StoryResUI/btn_ok')),
  choice: windowCue('StorySelectUI', () => press('StorySelectUI/list/#1')),
  blessing: windowCue(
    'StoryCifuUI',
    async () => {
      await press('StoryCifuUI/list/#0');
      await press(button('选择', 'Choose'));
    },
    () => (textsIn(shown('StoryCifuUI/list')).length ? wordsAt('StoryCifuUI') : UNREADY),
  ),
  settlement: windowCue('SettlementWindow', tapAnywhere, () =>
    sees(inLanguage('点击屏幕继续', 'to continue', '點擊螢幕繼續')) ? 'settlement' : UNREADY,
  ),
  gearTip: {
    window: BAG,
    see: () => canTap(button('穿戴', 'Equip')) && 'gear',
    act: () => tap(button('穿戴', 'Equip')),
  },
  bag: {
    window: BAG,
    see: () => (betterGear() ? 'better gear' : 'nothing better'),
    act: () => press(betterGear() ?? `${BAG}/btn_close`),
  },
  lineUpFinger: {
    window: 'PrepareForBattleWindow',
    see: () => lineUpFinger() && wordsAt('Component7'),
    act: () => touch(lineUpFinger() ?? ANYWHERE),
  },
  skillFinger: {
    window: HUD,
    see: () => skillFinger() && `finger ${Math.round(skillFinger()!.x)}`,
    async act() {
      await touch(skillFinger() ?? ANYWHERE);
      await until(() => !skillFinger(), 'the finger is gone');
    },
  },
  talk: { window: HUD, see: () => wordsAt('chat'), act: listenOn },
  joystick: windowCue('GuidControlWin', wait),
  fight: { window: HUD, see: () => isFighting() && mainTask(), act: wait },
  openBag: {
    window: HUD,
    see: (who) =>
      isInPlay() &&
      sees(inLanguage('在背包里穿上', 'equip it in your bag', '在背包裡穿上')) &&
      hasRead(who, inLanguage('屏幕右侧的背包', 'right edge of the screen', '螢幕右側的背包')) &&
      wordsAt(TASKS),
    act: () => press(`${BAR}/btn_baoxiang`),
  },
  task: {
    window: HUD,
    see: () => isInPlay() && wordsAt(TASKS),
    async act(who) {
      const goal = nextGoal();
      let nextLook = clock.now + GLANCE;
      const isInterrupted = () => {
        if (clock.now < nextLook) return false;
        nextLook = clock.now + GLANCE;
        return look(who)?.kind !== 'task';
      };
      if (goal) await walk(goal, isInterrupted);
      await pass(100);
    },
  },
} satisfies Record<string, Cue>;

function look(who: Newcomer): Step | null {
  const open = new Set(UIRoot.inst.windows.map((window) => window.constructor.name));
  for (const [kind, cue] of Object.entries<Cue>(CUES)) {
    const text = open.has(cue.window) && cue.see(who);
    if (text === UNREADY) return null;
    if (text) return { kind: kind as Step['kind'], text };
  }
  return null;
}

const isSame = (a: Step | null, b: Step | null): boolean => a?.kind === b?.kind && a?.text === b?.text;

/** Every text in view, speech bubbles and toasts too, must be whole and in the player's language. */
function proofread(): void {
  const faults = textsIn(stage.root).flatMap(textFaults);
  if (faults.length) console.error(faults.join('\n'));
}

/** Plays up to the next step that they have not met before, and returns it without acting on it. */
export async function nextStep(who: Newcomer, meetsAgain: (known: Step) => void = () => {}): Promise<Step> {
  for (const last = clock.now + PATIENCE; clock.now < last; ) {
    const step = look(who);
    const known = who.met.find((one) => isSame(one, step));
    proofread();
    if (!known) {
      await pass(step ? (SHOWY.includes(step.kind) ? SHOW : READING) : GLANCE);
      if (!step || !isSame(step, look(who))) continue;
      proofread();
      who.met.push(step);
      return step;
    }
    meetsAgain(known);
    await (CUES[known.kind] as Cue).act(who);
  }
  throw new Error(`Stuck after ${JSON.stringify(who.met.at(-1))}; on the screen: ${texts().join(' | ')}`);
}

/** The guides end as the party sets out for its first dungeon, whose story begins. */
export const isEnd = ({ kind }: Step): boolean => kind === 'dungeonPlot';

/** A further line of one talk, or a further page of one guide. */
export function continuesScene({ met }: Newcomer): boolean {
  const [before, step] = met.slice(-2);
  return before?.kind === step?.kind && ['plot', 'talk', 'pictureGuide'].includes(step!.kind);
}

/** Plays until a new step is the one asked for. */
export async function playUntil(who: Newcomer, isLast: (step: Step) => unknown): Promise<void> {
  while (!isLast(await nextStep(who)));
}
