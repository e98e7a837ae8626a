import { GetTextUtil } from '@/core/text/GetTextUtil';
import { stage } from '@/engine/stage';
import { UIComponent } from '@/engine/ui/UIComponent';
import { UIGraph } from '@/engine/ui/UIGraph';
import { UIText } from '@/engine/ui/UIText';
import { page } from './page/values';

type Box = readonly [x: number, y: number, width: number, height: number];

const PANEL = [680, 320] as const;
const BUTTON: Box = [220, 206, 240, 72];
const GOLD = '#d9b25f';

function plate([x, y, width, height]: Box, fill: string, border = 0): UIGraph {
  const graph = new UIGraph();
  graph.setXY(x, y);
  graph.setSize(width, height);
  graph.drawRect(border, GOLD, fill);
  return graph;
}

function caption([x, y, width, height]: Box, text: string, color: string): UIText {
  const label = new UIText();
  Object.assign(label, { autoSize: 'none', fontSize: 28, color, align: 'center', verticalAlign: 'middle' });
  label.setXY(x, y);
  label.setSize(width, height);
  label.text = text;
  return label;
}

/** Tells the player that the start can't go on, and offers to reload. Needs no file, since files are what failed. */
export class StartFailure {
  private static shown: UIComponent | null = null;

  /** `isFinal` false leaves what lies around it in reach. */
  static show(text = GetTextUtil.gettext('游戏文件加载失败，请检查网络后重新加载'), isFinal = true): void {
    StartFailure.hide();
    const { stageWidth, stageHeight } = stage;
    const button = new UIComponent();
    button.setXY(BUTTON[0], BUTTON[1]);
    button.setSize(BUTTON[2], BUTTON[3]);
    button.opaque = true;
    const face: Box = [0, 0, BUTTON[2], BUTTON[3]];
    button.addChild(plate(face, '#c9862b', 2), caption(face, GetTextUtil.gettext('重新加载'), '#fff8e0'));
    button.onClick(() => page.refreshPage?.());

    const panel = new UIComponent();
    panel.setXY((stageWidth - PANEL[0]) / 2, (stageHeight - PANEL[1]) / 2);
    panel.addChild(plate([0, 0, ...PANEL], '#141c38', 2), caption([40, 30, 600, 160], text, '#ffffff'), button);

    const shade = plate([0, 0, stageWidth, stageHeight], '#000000');
    shade.alpha = 0.6;
    shade.visible = isFinal;
    const screen = new UIComponent();
    screen.name = 'StartFailure';
    screen.setSize(stageWidth, stageHeight);
    screen.opaque = isFinal;
    screen.addChild(shade, panel);
    stage.root.addChild(screen);
    StartFailure.shown = screen;
    // Remove the launch page's overlay, which would cover this screen.
    page.removeLoad?.();
  }

  /** What was missing has arrived after all. */
  static hide(): void {
    StartFailure.shown?.dispose();
    StartFailure.shown = null;
  }
}
