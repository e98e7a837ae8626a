import { use } from '../registry';
import { MapUtil } from './MapUtil';

/** Where the effect of a capture stands, and how it is drawn. */
export interface CapturePlace {
  att_pointX: number;
  att_pointY: number;
  /** What the place was moved by. */
  zdjn_PointX: number;
  zdjn_PointY: number;
  type: number;
  scale: number;
}

/** "2;30" is 30 pixels back, with any other number in front 30 pixels on. */
function offset(cell: unknown): number {
  const [kind, pixels] = String(cell ?? '').split(';');
  const value = Number.parseInt(pixels ?? '', 10) || 0;
  return Number(kind) === 2 ? -value : value;
}

/** Places a capture effect on a monster: null without the monster, undefined without a row of the effect. */
export function setzdjnBuff(effectId: number | string, monsterId: number): CapturePlace | null | undefined {
  const monster = use('GameSceneManager').getMonster(monsterId);
  if (!monster) return null;
  const row = use('LocalConfig').zdjn_tx[effectId];
  if (!row) return undefined;
  const { x, y } = MapUtil.toLocal(monster.getInfo()!);
  const moveX = offset(row.type_x);
  const moveY = offset(row.type_y);
  const type = Number(row.type);
  return {
    att_pointX: x + moveX,
    att_pointY: y + moveY,
    zdjn_PointX: moveX,
    zdjn_PointY: moveY,
    type: type === 1 || type === 2 ? type : 0,
    scale: Math.trunc(Number(row.type_mul)),
  };
}
