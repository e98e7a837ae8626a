/*
 * Asks the guild service which step of the one-time guide is due and shows the matching hints. The
 * answer arrives in get1002, which removes the former hints, then puts a finger on the enter
 * button and a speech bubble on the window as the status demands. Stopping the part clears both.
 */
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { needUIPackage } from '@/core/uiPackages';
import { stage } from '@/engine/stage';
import { type UIComponent, type UIObject, view } from '@/engine/ui';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { OnceGuide } from '../onceGuide';
import { PACKAGE, type Pictures } from '../views';
import { isPetSlotOpen } from './SlotBoard';

const BUBBLE = view(PACKAGE, 'Component7');
const FINGER = view('xinshou', 'yindao');
const GuideLine = { withoutPets: 2, withPets: 3 } as const;
const FINGER_AT = [20, -85] as const;
/** As shares of the stage. */
const BUBBLE_X = 500 / 1280;
/**
 * Heights are written against a stage of 720: 160 / 720 gives 240 on a stage 1080 high. A status
 * without an entry has no bubble.
 */
const TALKS: Readonly<Record<number, { y: number; text(): string } | undefined>> = {
  [OnceGuide.skills]: { y: 160 / 720, text: () => gettext('将所有的技能配置好，在出发前往地下城吧') },
  [OnceGuide.ready]: { y: 480 / 720, text: () => gettext('一切准备就绪！！！出发吧，冒险者') },
};

/** Asks for the page guide of the line-up, and shows the finger and the bubble of its one-time guide. */
export class LineUpGuide extends ScreenPart {
  private shouzhi: UIObject | null = null;
  private guide_talk: UIObject | null = null;

  constructor(
    private readonly root: UIComponent,
    private readonly enterButton: UIComponent,
    private readonly pictures: Pictures,
  ) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    const { guild, pet } = GameService;
    this.eL.addServicCommand(Cmd.req1002, this.get1002, guild);
    this.eL.atStop(this.clear);
    // The guide with pets needs both the first pet slot open and at least one pet owned; a missing
    // container counts as no pets.
    guild.req1001(0, isPetSlotOpen(1) && pet.getContainer()?.length ? GuideLine.withPets : GuideLine.withoutPets);
  }

  private get1002(answer: { status?: number }): void {
    // An answer without a status counts as ready, so it brings up the finger and the departure
    // text.
    const status = Number(answer?.status ?? OnceGuide.ready);
    this.clear();
    // Without the finger's package the bubble is left out too, and a later answer tries again.
    if (!needUIPackage(FINGER.packageName)) return;
    // The reference outlives the finger itself, so a second ready status brings back only the
    // bubble.
    if (status === OnceGuide.ready && !this.shouzhi) {
      this.shouzhi = place(FINGER.createInstance(), this.enterButton, ...FINGER_AT);
    }
    const talk = TALKS[status];
    if (!talk) return;
    const bubble = BUBBLE.createInstance();
    bubble.m_text.text = talk.text();
    bubble.m_guide.url = this.pictures.getUIPng('img_yindao_1');
    // On a stage 1920 wide the bubble starts at 750.
    this.guide_talk = place(bubble, this.root, BUBBLE_X * stage.stageWidth, talk.y * stage.stageHeight);
  }

  /** Keeps the reference to the finger, so that it shows only once. */
  private clear(): void {
    this.shouzhi?.dispose();
    this.guide_talk?.dispose();
    this.guide_talk = null;
  }
}

function place(hint: UIObject, parent: UIComponent, x: number, y: number): UIObject {
  // The finger is a child of the enter button, so it must let taps through to it.
  hint.touchable = false;
  hint.setXY(x, y);
  hint.relations = ['center', 'middle'];
  return parent.addChild(hint);
}
