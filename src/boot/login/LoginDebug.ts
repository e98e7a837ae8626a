import { Sprite, type Texture } from 'pixi.js';
import { LayerManager } from '@/core/launch/LayerManager';
import { loginTip } from '@/core/net/loginTip';
import { tryUse, use } from '@/core/registry';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { res } from '@/engine/res';
import { stage } from '@/engine/stage';
import { UIPackage } from '@/engine/ui/UIPackage';
import { UIText } from '@/engine/ui/UIText';
import type { UIWindow } from '@/engine/ui/UIWindow';
import { ConfigUtil } from '../host/ConfigUtil';
import { FIGURES_SCRIPT, GAME_SCRIPT, needScript } from '../page/scripts';

const MOST_LINES = 40;
const DROPPED = 10;
const PICTURES = ['debug_1_ktx', 'debug_2_ktx', 'debug_3_ktx'];

/** What developers try on the login screen: its steps in writing, a start without a server, compressed pictures. */
export class LoginDebug {
  private debug_log_tf: UIText | null = null;
  private readonly debug_log_tf_str: string[] = [];
  private tz: UIWindow | null = null;
  private debug_step = 0;

  constructor(private readonly login: UIWindow) {}

  /** From now on the steps of the login are written on the screen. */
  showLog(): void {
    this.debug_log_tf = new UIText();
    this.debug_log_tf.autoSize = 'size';
    this.debug_log_tf.touchable = false;
    this.login.contentPane!.addChild(this.debug_log_tf);
  }

  mark_debug_text(text: string): void {
    const { debug_log_tf: field, debug_log_tf_str: lines } = this;
    if (!field || field.disposed) return;
    console.log(`= > [LoginServerLayer] => ${text}`);
    lines.push(text);
    if (lines.length > MOST_LINES) lines.splice(0, DROPPED);
    field.text = lines.join('\n');
    field.y = this.login.contentPane!.height - field.height;
  }

  /** Into the game without a server; where its windows are there already, to the trial of the zip packs. */
  clickTestGame(): void {
    console.log('= > [LoginServerLayer] click clickTestGame');
    if (UIPackage.get('common')) {
      if (!this.tz) {
        ConfigUtil.start_sdkzip();
        const window = new (use('testZip'))();
        window.sortingOrder = LayerManager.FUI_LAYER_SORT_6;
        window.initEvent();
        window.show();
        this.tz = window;
      }
      this.login.hide();
    } else if (this.debug_step++ === 0) {
      const start = () => stage.root.addChildAt(new (use('Main'))(), 0);
      if (tryUse('Main')) start();
      else needScript(FIGURES_SCRIPT, () => needScript(GAME_SCRIPT, start));
    }
  }

  /** Shows one of three compressed pictures. */
  loadResource_ktx(number: number): void {
    const name = PICTURES[number % PICTURES.length]!;
    loginTip(name);
    res.getResAsync(name, (texture: Texture | null) => {
      if (!texture) loginTip(GetTextUtil.gettext('加载图片失败') + name);
      else this.login.contentPane?.addChild(new Sprite({ texture, label: 'testImg', x: 300, y: 300 }));
    });
  }
}
