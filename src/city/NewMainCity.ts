/*
 * Builds a full-screen town window with one door per module key; clicking a door passes its text
 * back to the module loader. The window opens itself at the end of its constructor, and the
 * player's name and level arrive through command 1400. Without the UI package `comp` is null, and
 * the constructor returns before anything is shown or registered.
 */
import { type Provided, provide, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { needUIPackage } from '@/core/uiPackages';
import { Ev } from '@/engine/events';
import { type UIObject, UIWindow, view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';

const VIEW = view('a_zhucheng', 'Component2');

/** The main city: so far a view over the town, the player's name, and a door into every module that exists. */
export class NewMainCity extends UIWindow {
  private readonly comp = needUIPackage(VIEW.packageName) ? VIEW.createInstance() : null;
  private readonly modules = use('LoadModuleManager').getInstance().moduleKeys;

  constructor() {
    super();
    if (!this.comp) return;
    this.contentPane = this.comp;
    this.comp.makeFullScreen();
    const { m_bg, m_doors } = this.comp;
    m_bg.url = UrlManager.getMView_Skin('a_zhucheng', 'town.jpg');
    m_doors.setRenderer((index: number, door: UIObject) => {
      // The label is also the key that the click handler loads, so it must stay the exact module
      // key.
      door.text = this.modules[index]!;
    });
    m_doors.numItems = this.modules.length;
    m_doors.on(Ev.CLICK_ITEM, (door: UIObject) => use('LoadModuleManager').getInstance().loadModuleRes(door.text));
    GameService.myDetail.registCommand(1400, this.showPlayer, this);
    this.show();
  }

  CheckHuoDong_2037(): boolean {
    return false;
  }

  private showPlayer(): void {
    const { name, level } = GameService.myDetail.myDetail;
    // The assertion holds because this handler is registered only after the constructor's check of
    // `comp`.
    this.comp!.m_name.text = name || '无名的旅人';
    this.comp!.m_level.text = `Lv${level}`;
  }
}

const classes = provide({ NewMainCity });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
