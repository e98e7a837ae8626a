import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { InteractionRow } from '@/config/tables/ClickInteraction';
import { use } from '@/core/registry';
import { view } from '@/engine/ui';
import { LihuiItem } from '@/ui/widgets/LihuiItem';
import type { ShownBy } from '@/ui/windows/createView';
import { ScreenPart } from '@/ui/windows/ScreenPart';

const HOST = view('libaotoufang', 'host');
const FEET_Y = 700;
const SCALE = 0.55;
/** Positions of the two lines in a row's texts and sounds. */
const ON_TOUCH = 0;
const ON_ARRIVAL = 1;

export interface HostOptions {
  /** The `interface` of its rows in the click-interaction table. */
  lines: string;
  x: number;
  mirrored?: boolean;
  /** Speeds of the actions that don't play at speed 1. */
  speeds?: Readonly<Record<string, number>>;
}

/** A shopkeeper's portrait that greets the player and answers touches on its three zones with a voiced line. */
export class VoicedHost extends ScreenPart {
  private portrait: LihuiItem | null = null;

  constructor(
    private readonly view: ShownBy<typeof HOST>,
    private readonly options: HostOptions,
  ) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    const { m_zone1, m_zone2, m_zone3 } = this.view;
    for (const [i, zone] of [m_zone1, m_zone2, m_zone3].entries()) this.eL.addClick(zone, () => this.answer(i + 1));
  }

  greet(): void {
    this.say(LocalConfig.mclickInteraction.getFromtoRandomData(this.options.lines, 1, 3), ON_ARRIVAL);
  }

  /** Returns the portrait to its pool; the next line builds it again. */
  release(): void {
    use('GameSoundManager').I.dropLateNpcSound();
    this.portrait?.recly();
    this.portrait = null;
  }

  private answer(zone: number): void {
    this.say(LocalConfig.mclickInteraction.getRandomData(this.options.lines, `click_${zone}`), ON_TOUCH);
  }

  private say(row: InteractionRow | undefined, line: number): void {
    const sounds = use('GameSoundManager');
    sounds.I.cleanNpcSound();
    if (!row) return;
    const { m_bubble: bubble } = this.view;
    bubble.m_txt.text = toParts(row.txt, '|')[line] ?? '';
    bubble.visible = true;
    bubble.m_t0.play();
    sounds.I.playSND(toParts(row.music, '|')[line] ?? '', sounds.SOUND_TYPE_RENWU, 0, null, this.hideBubble, this);
    this.act(row);
  }

  private act({ keel, action }: InteractionRow): void {
    const { x, mirrored, speeds } = this.options;
    const play = () => this.portrait?.setAction(action, 1, 1, speeds?.[action] ?? 1);
    if (this.portrait) {
      play();
      return;
    }
    this.portrait = new LihuiItem(this.view.m_stand);
    this.portrait.preload(keel, 1, x, FEET_Y, SCALE, play, this, null, mirrored ? -1 : 1, action, 1);
  }

  private hideBubble(): void {
    if (!this.view.disposed) this.view.m_bubble.visible = false;
  }
}
