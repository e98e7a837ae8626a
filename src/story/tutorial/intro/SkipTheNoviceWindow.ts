/*
 * Offers the choice between playing the tutorial's story and skipping it, then carries out the one
 * taken. The window keeps the chosen option in `_selId`, which a tap on a card changes and the
 * confirm button reads. Playing closes the window and opens the story at once, while skipping
 * first needs a yes in a dialog and a named hero, then sends its request and hands over a
 * follow-up check. Both paths branch on `WebParamInfo.VERTYPE_XINSHOU`, because the scripted
 * tutorial and the older plot record their progress in different places.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import { GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { moduleLoader, openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { whenDone } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { ask } from '@/ui/dialogs/ask';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { StoryEvent } from '../../StoryEvent';
import { ZYEvent } from '../../ZYEvent';
import { NoviceWindow } from './NoviceWindow';
import { isUnnamed, plotProgress, skipQuestion } from './skipRules';

const VIEW = view('xinshouyindao_1', 'xinshouyindao');
const CARD = view('xinshouyindao_1', 'option');
type Card = ShownBy<typeof CARD>;

const Option = { story: 1, skip: 2 } as const;
const OPTIONS = Object.values(Option);
/** The effect on the chosen card; its id is `base` plus the option. */
const MARK = { key: 'skipeff', base: 7151, x: -100, y: -50, ms: 1000, scale: 2.5 };
/** The older tutorial's first plot after the naming. */
const STORY_PLOT = 2001;
const WITHOUT_ASKING = 1;

/** Asks once, after the naming, whether to play the story or to skip it. */
export class SkipTheNoviceWindow extends NoviceWindow<ShownBy<typeof VIEW>> {
  private _selId: number = Option.story;
  private readonly options = new BoundList<number, Card>(this._viewComp.m_n2, CARD, this, {
    draw: this.drawOption,
    tap: this.select,
  });

  constructor() {
    super(VIEW);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n3: confirm } = this._viewComp;
    GEvent.event.notifyEvent(GEvent.MAOXIAN_TICK, true);
    this.options.show(OPTIONS);
    // The list has to be shown first, since `rowAt` must find a row; this call then sets the first
    // mark and veil just as a tap would.
    this.select(this._selId, this.options.rowAt(OPTIONS.indexOf(Option.story))!);
    this.eL.addClick(confirm, this.confirm);
    this.eL.atStop(() => EffectManager.removeLoopEffect(MARK.key));
  }

  private drawOption(option: number, card: Card): void {
    const isStory = option === Option.story;
    card.m_zy_1.url = this.getUIPng(`zy_${option}`);
    // The second picture's number is offset by the two options: story uses zy_1 and zy_3, skip
    // uses zy_2 and zy_4.
    card.m_zy_2.url = this.getUIPng(`zy_${option + OPTIONS.length}`);
    card.m_n3.visible = card.m_n7.visible = isStory;
    card.m_name.text = isStory ? gettext('体验剧情') : gettext('跳过教学');
    card.m_explain.text = isStory ? gettext('学会战斗，赢得第一件装备。') : gettext('我是老手，直接前往主城。');
  }

  private select(option: number, card: Card): void {
    const { key, base, x, y, ms, scale } = MARK;
    this._selId = option;
    // Both cards share one effect key, so the old mark goes before the new one plays: effect 7152
    // for story, 7153 for skip.
    EffectManager.removeLoopEffect(key);
    EffectManager.playLoopEffectScale(card.m_n5, base + option, x, y, key, ms, scale, scale);
    for (const [index, other] of OPTIONS.entries()) this.options.rowAt(index)!.m_veil.visible = other !== option;
  }

  private confirm(): void {
    const loader = moduleLoader();
    if (this._selId === Option.skip) {
      // Nothing is closed here; `closeSkip` does that after a yes, and it leaves the window open
      // while the hero is unnamed.
      ask({ dialog: 'AlertTip', text: skipQuestion(), onYes: closeSkip });
      return;
    }
    closeByUser();
    if (WebParamInfo.VERTYPE_XINSHOU) loader.showFog_open_eye(WITHOUT_ASKING);
    else openModule('juqing_zhanyi', STORY_PLOT);
    loader.showSkipNoviceButton();
  }
}

function closeSkip(): void {
  const isScripted = WebParamInfo.VERTYPE_XINSHOU;
  if (isUnnamed()) {
    projUtils.showTip(isScripted ? gettext('无法跳过 , 还未改名.') : gettext('无法跳过 , 还未改名..'));
    return;
  }
  if (!isScripted && plotProgress() === StoryEvent.ID_END_ZHANYI) GameService.zhanyi.req12396(STORY_PLOT, 0);
  GameService.zhanyi.req1003();
  moduleLoader().hideFog_open_eye();
  closeByUser();
  whenDone(goOnUnlessSkipped);
}

/** A skip that was refused would leave a map whose story never starts. */
function goOnUnlessSkipped(): void {
  const { zhanyi, scene } = GameService;
  const loader = moduleLoader();
  // There is no story to resume once the end is granted, the novice phase is over or the player is
  // on another map.
  if (zhanyi.isEndGranted || !ZYEvent.IS_XINSHOU || Number(scene.mapType) !== StoryEvent.isXinShouMap) return;
  if (!WebParamInfo.VERTYPE_XINSHOU) {
    if (plotProgress() === StoryEvent.ID_END_ZHANYI) loader.showSkipNoviceWin();
    else loader.showSkipNoviceButton();
  } else if (!zhanyi.isStoryPass_xinshou(StoryEvent.ID_OPEN_EYE)) {
    loader.showFog_open_eye(0);
    if (zhanyi.isStoryPass_xinshou(StoryEvent.ID_ASK_SKIP_XINSHOU)) loader.showSkipNoviceButton();
  }
}

function closeByUser(): void {
  moduleLoader().hideSkipNoviceWin();
  // In the scripted tutorial the question is itself a story step, and `goOnUnlessSkipped` reads
  // its state to decide whether the skip button returns.
  if (WebParamInfo.VERTYPE_XINSHOU) GameService.zhanyi.req12511(StoryEvent.ID_ASK_SKIP_XINSHOU);
}
