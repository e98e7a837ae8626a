import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import type { SeasonPassInfo } from '@/core/player/playerInfo';
import { gettext } from '@/core/text/GetTextUtil';
import { itemOf } from '@/ui/pass/passRewards';
import type { Scope } from '@/ui/windows/Scope';
import type { BookView, LevelBarView } from '../views';

/** What the pages of the pass window do alike. */

const HOUR = 3600;
const DAY = 24 * HOUR;
const BOOK_EFFECT = 7222;

declare module '@/core/events/GEvent' {
  interface BusEvents {
    ZHANLING_CHANGE_BG: [file: string];
  }
}

export const seasonLook = () => LocalConfig.mZhanling.getXianShi2ById('1');

export function changeBackground(name: number | string | undefined): void {
  if (name !== undefined) GEvent.event.notifyEvent(GEvent.ZHANLING_CHANGE_BG, `${name}.png`);
}

export function showLevel(bar: LevelBarView, level: number, exp: number, needed: number, text = `${exp}/${needed}`) {
  bar.m_level.text = gettext('{0}级', level);
  bar.m_exp.max = Number(needed);
  bar.m_exp.value = Number(exp);
  bar.m_exp.m_title.text = text;
}

/** The server also sends single members under the season's id. */
export const isFullSeason = (info: SeasonPassInfo | undefined): info is SeasonPassInfo =>
  !!info && Object.keys(info).length !== 1;

/** How many seconds the season lasts; its pages count them down with `Scope.countDown`. */
export function showTimeLeft(bar: LevelBarView, seconds: number): void {
  bar.m_time.text = gettext('活动倒计时:  {0}天{1}小时', [Math.floor(seconds / DAY), Math.floor(seconds / HOUR) % 24]);
}

/** The golden track's book glitters until it is bought. */
export function adornBook(scope: Scope, book: BookView, isBought: boolean): void {
  book.m_bought.visible = isBought;
  book.m_unlock.visible = !isBought;
  if (isBought) scope.removeEffect('passBook');
  else scope.loopEffect(book, BOOK_EFFECT, 20, 200, 'passBook', 1500, 2);
}

/** The row ids in a member of a claim's answer. */
export const grantedRows = (ids: unknown): number[] => (Array.isArray(ids) ? ids : []);

/** What the reveal shows of the last character among these rewards; undefined without one. */
export function revealFor(entries: readonly string[]) {
  const role = entries.map((entry) => LocalConfig.mRole.getRoleInfoById(itemOf(entry))).findLast(Boolean);
  return role && { id: Number(role.id), role_id: Number(role.roleid), index: 1, isRole: true, isTrans: false };
}
