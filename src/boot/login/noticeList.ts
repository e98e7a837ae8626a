import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { clock } from '@/engine/clock';

/** An announcement, meant for one platform. */
export interface Notice {
  plat: string;
  notice: string;
  /** Takes the place of the first text from that time on. */
  notice2?: string;
  notice2Time?: number | string;
}

export type NoticeList = Readonly<Record<string, Notice>>;

/** Meant for every platform that has none of its own. */
const COMMON = 'dunvo';

export const noticeUrl = (): string =>
  `${WebParamInfo.getInfo().gameConfUrl}config/notice_morvathel.json?r=${clock.wall()}`;

/** The notice of the platform, of the launch, the common one, or the first. */
export function chooseNotice(list: NoticeList): Notice | null {
  let chosen: Notice | null = null;
  for (const notice of Object.values(list)) {
    if (notice.plat === COMMON) chosen = notice;
    if (notice.plat === PlatFromConst.CURRENT_PLATFORM || notice.plat === WebParamInfo.getInfo().plat) return notice;
  }
  return chosen ?? list[1] ?? null;
}
