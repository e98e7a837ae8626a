import { type Language, settings } from '@/core/settings';
import { page } from './values';

/** What covers the page until the client draws: a picture with a bar, or on the debug page a small bar with a star. */

/** Why the client can't start: its files stay away, the browser can't draw, or it can't run them. */
type Failure = 'files' | 'graphics' | 'browser';

/** The catalogues come with the engine, so the page has its few texts itself. */
const TEXTS: Readonly<Record<Language, Record<'name' | 'hint' | 'reload' | 'loaded' | Failure, string>>> = {
  'zh-CN': {
    name: '柯凡尼',
    hint: '若不能进入游戏，请',
    reload: '重新加载',
    loaded: '已加载',
    files: '游戏文件加载失败，请检查网络后',
    graphics: '浏览器无法显示游戏画面（缺少 WebGL）。请在设置中开启硬件加速，或更换浏览器，然后',
    browser: '游戏无法在此浏览器中运行。请更新或更换浏览器，然后',
  },
  'zh-TW': {
    name: '柯凡尼',
    hint: '若不能進入遊戲，請',
    reload: '重新載入',
    loaded: '已載入',
    files: '遊戲檔案載入失敗，請檢查網路後',
    graphics: '瀏覽器無法顯示遊戲畫面（缺少 WebGL）。請在設定中開啟硬體加速，或更換瀏覽器，然後',
    browser: '遊戲無法在此瀏覽器中執行。請更新或更換瀏覽器，然後',
  },
  en: {
    name: 'Korvanil',
    hint: "If the game doesn't start: ",
    reload: 'Reload',
    loaded: 'Loaded ',
    files: "The game didn't load. Please check your network. ",
    graphics:
      "This browser can't draw the game (no WebGL). Please turn on hardware acceleration in its settings, or use another browser. ",
    browser: "The game can't run in this browser. Please update it, or use another one. ",
  },
};
const texts = TEXTS[settings.language ?? 'zh-CN'] ?? TEXTS['zh-CN'];
/** On low screens the line must still fit below the bar. */
const FONT = 'min(14px, 4vh) / 1 sans-serif';

type Styles = Partial<Record<'position' | 'left' | 'right' | 'top' | 'bottom' | 'width' | 'height' | 'margin', string>>;

function box(parent: Element, styles: Styles & Record<string, string>, text = ''): HTMLElement {
  const element = document.createElement('div');
  Object.assign(element.style, { position: 'absolute', ...styles });
  element.textContent = text;
  parent.append(element);
  return element;
}

function reload(parent: HTMLElement): void {
  const link = document.createElement('a');
  link.href = '#';
  link.style.color = '#ffd873';
  link.textContent = texts.reload;
  link.onclick = () => page.refreshPage?.();
  parent.append(link);
}

const picture = (file: string): Record<string, string> => ({ background: `url(${file}) center / 100% 100%` });

function ground(look: Record<string, string>): HTMLElement {
  const cover = { position: 'fixed', inset: '0', zIndex: '9999', font: FONT, color: '#fff' };
  return box(document.body, { backgroundColor: '#000', ...cover, ...look });
}

function standard(): HTMLElement {
  const all = ground(picture('fwt_1.jpg'));
  const frame = box(all, { left: '5%', bottom: '5.5%', width: '90%', height: '2%', ...picture('jdtt_2.png') });
  const fill = box(frame, { left: '0', top: '0', width: '0', height: '100%', ...picture('jdtt_1.png') });
  const percent = box(all, { right: '5%', bottom: '1%' }, '0%');
  reload(box(all, { left: '5%', bottom: '1%' }, texts.hint));
  page.showLoadProgress = (value) => {
    percent.textContent = `${value}%`;
    fill.style.width = `${value}%`;
  };
  return all;
}

const BAR = 237;
const STAR = 10.35;

function debug(): HTMLElement {
  const all = ground({});
  const frame = box(all, {
    left: '50%',
    top: '50%',
    marginLeft: `${-BAR / 2}px`,
    width: `${BAR}px`,
    height: '12px',
    ...picture('jdtt_2.png'),
  });
  const fill = box(frame, { left: '0', top: '0', width: '0', height: '100%', ...picture('jdtt_1.png') });
  const star = box(frame, { left: '0', top: '-4px', color: '#ffe9a0' }, '★');
  const line = box(all, { left: '0', top: '56%', width: '100%', textAlign: 'center' });
  reload(box(all, { left: '5%', bottom: '1%' }, texts.hint));
  page.showLoadProgress = (value, text) => {
    const width = (value / 100) * BAR;
    fill.style.width = `${width}px`;
    star.style.marginLeft = `${width - STAR}px`;
    line.textContent = text ?? `${texts.loaded}${value}%...`;
  };
  return all;
}

/** The page's own way to show how far the start has come; channel pages have none. */
export function showOverlay(look: string | undefined): void {
  page.refreshPage = () => location.reload();
  if (settings.language) document.title = texts.name;
  const overlay = look === 'standard' ? standard() : look === 'debug' ? debug() : null;
  if (overlay) page.removeLoad = () => overlay.remove();
}

let failure: HTMLElement | null = null;

/** The client can't start. Pages without an overlay say so too. */
export function showFailure(reason: Failure): void {
  const place = { position: 'fixed', left: '0', right: '0', top: '42%', zIndex: '10000', padding: '1.2em' };
  const look = { background: '#000c', color: '#fff', font: '18px sans-serif', textAlign: 'center' };
  hideFailure();
  failure = box(document.body, { ...place, ...look }, texts[reason]);
  reload(failure);
}

export function hideFailure(): void {
  failure?.remove();
}
