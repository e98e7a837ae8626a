/*
 * Declares the consent window, the reader for a whole document and the age notice. `board` and
 * `heading` give the three the same look, and their relation to the middle keeps the parts
 * together on other screen sizes. Longer texts sit in components that clip and scroll, except in
 * the reader, where a list scrolls over `documentPart` items.
 */
import { BEHIND, button, label, ribbon, roundButton, roundCheck, shade, styles } from '#content/ui/kit';
import { BLEED, panels } from '#content/ui/kit/pictures';
import { component, graph, list, loader, nest, rich } from '@/engine/ui/author';
import type { NodeOptions, Rect } from '@/engine/ui/schema';

/** What players agree to before they play, and whom the game is meant for. */

const middle: NodeOptions = { relate: ['center', 'middle'] };
/**
 * The text wraps at its width and grows in height, so the component around it has to do the
 * scrolling or be resized to fit.
 */
const wide = { ...styles.paper, size: 24, valign: 'top', lineSpacing: 8, wrap: true, autoSize: 'height' } as const;

const AGE = [
  '1. 本游戏是一款幻想题材的角色扮演游戏，适合年满12周岁的用户，建议未成年人在家长的陪伴和指导下游玩。',
  '2. 游戏讲述虚构大陆上的冒险故事，画面色彩明快，战斗只以光效表现，没有血腥和恐怖的内容，也没有与现实相混淆的情节。',
  '3. 玩家之间可以用文字交流，聊天内容受到文明用语的管理。',
  '4. 游戏设有实名认证系统。未成年用户只能在规定的时段内登录，付费功能也按照年龄设有限制。',
  '5. 游戏鼓励玩家收集同伴、搭配阵容、探索地图，有助于锻炼策略思考和团队协作的能力。',
].join('\n');

/** A panel that is a loader, since code takes its picture away. */
const board = ([x, y, w, h]: Rect, url = '') =>
  loader([x - BLEED, y - BLEED, w + 2 * BLEED, h + 2 * BLEED], { url, fit: 'scaleFree' }, middle);
/**
 * Both parts are centred on x = 640: the ribbon spans 420 to 860 and the title 490 to 790, 10
 * lower.
 */
const heading = (y: number, title: string) => ({
  ribbon: ribbon([420, y, 440], middle),
  txt_title: label([490, y + 10, 300, 48], title, 'title', { align: 'center', autoSize: 'shrink' }, middle),
});

/** A document's name that can be tapped. */
const link = component(
  [260, 56],
  {
    title: label([0, 0, 260, 48], '', 'paperTitle', {
      size: 22,
      color: '#2a5aae',
      align: 'center',
      autoSize: 'shrink',
    }),
    line: graph([40, 44, 180, 2], { shape: 'rect', color: '#2a5aae' }),
  },
  { extension: 'button', button: { downScale: 0.96 } },
);
/**
 * The text is 16 narrower than the component, which leaves a free strip at the right edge;
 * `ageText` keeps the same strip.
 */
const shortText = component(
  [680, 180],
  { txt_content: rich([0, 0, 664, 180], '', { ...wide, size: 22, lineSpacing: 7 }) },
  { scroll: 'vertical', clip: true },
);
const ageText = component(
  [590, 430],
  { n6: rich([0, 0, 574, 430], AGE, { ...wide, size: 20 }) },
  { scroll: 'vertical', clip: true },
);
/**
 * Neither clips nor scrolls, since the list that holds it does. An item stays 60 high unless code
 * fits it to its text.
 */
const documentPart = component([912, 60], { txt_content: rich([8, 0, 884, 60], '', { ...wide, size: 22 }) });

/**
 * `yinsi_panel` serves two uses through the controller `c1`. On the page `ask` the list ends at
 * 112 + 474 = 586, above the two buttons at 600. On `read` the buttons are gone and the list grows
 * to 552, down to 664, still inside the panel that ends at 690. `btn_close` belongs to both pages.
 * In `yinsi_one` the links are two instances of one component that differ in `title` and place.
 */
export const consent = {
  link,
  shortText,
  ageText,
  documentPart,
  yinsi_one: component(
    [1280, 720],
    {
      shade: shade(),
      n20: board([240, 115, 800, 500], panels.paper),
      ...heading(77, '温馨提示'),
      txt_com: nest([300, 166, 680, 180], 'shortText', shortText, middle),
      btn_yinsi: nest([370, 352, 260, 56], 'link', link, { title: '《隐私政策》', ...middle }),
      btn_yonghu: nest([650, 352, 260, 56], 'link', link, { title: '《用户协议》', ...middle }),
      btn_agreed: roundCheck([330, 418, 620, 60], '', middle),
      agreedWord: label(
        [392, 418, 560, 60],
        '我已阅读并同意以上服务协议与隐私政策',
        'paper',
        { autoSize: 'shrink' },
        middle,
      ),
      btn_no: button([360, 502, 240, 72], '拒绝', 'blue', middle),
      btn_yes: button([680, 502, 240, 72], '同意', 'gold', middle),
      n19: roundButton(1002, 91, 'close', middle),
    },
    { opaque: true },
  ),
  yinsi_panel: component(
    [1280, 720],
    {
      shade: shade(),
      n14: board([140, 70, 1000, 620], panels.paper),
      ...heading(32, '隐私协议详情'),
      list_content: list(
        [184, 112, 912, 474],
        { item: 'documentPart', scroll: 'vertical', selection: 'none' },
        { ...middle, states: { c1: { read: { height: 552 } } } },
      ),
      btn_no: button([360, 600, 240, 72], '拒绝', 'blue', { ...middle, pages: { c1: ['ask'] } }),
      btn_yes: button([680, 600, 240, 72], '同意', 'gold', { ...middle, pages: { c1: ['ask'] } }),
      btn_close: roundButton(1102, 46, 'close', middle),
    },
    { opaque: true, controllers: { c1: ['ask', 'read'] } },
  ),
  denglu_shiling: component(
    [1280, 720],
    {
      n11: graph(BEHIND, { shape: 'rect', color: 'rgba(4,6,16,0.72)' }, { relate: ['width', 'height'] }),
      n17: graph([200, 110, 880, 540], { shape: 'rect', color: 'rgba(0,0,0,0.01)' }, middle),
      ggmb_bg: board([200, 110, 880, 540]),
      ...heading(72, '适龄提示'),
      n14: loader([240, 170, 180, 220], { fit: 'scale' }, middle),
      age: label([240, 220, 180, 80], '12', 'headline', { size: 58, align: 'center' }, middle),
      ageWord: label([240, 290, 180, 36], '周岁以上', 'title', { size: 20, align: 'center' }, middle),
      comp: nest([450, 170, 590, 430], 'ageText', ageText, middle),
      btn_back: roundButton(1042, 86, 'close', middle),
    },
    { opaque: true },
  ),
};
