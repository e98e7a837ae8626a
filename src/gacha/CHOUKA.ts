import { isSame } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { SYNTYPE } from '@/config/rules/SYNTYPE';
import { GameService } from '@/core/services/GameService';
import { conversionTerms } from '@/ui/roster/duplicates';

/** What became of a claimed character. */
export const Conversion = { NONE: 0, FIRST: 1, SECOND: 2 } as const;

interface ConversionRecord {
  id: number;
  jihuo: number;
  zhuanhuan1: number;
  /** The count of the second conversion's item. */
  zhuanhuan2: number;
}

/** What the gacha remembers between draws, to tell how a duplicate character was converted. */
export class CHOUKA {
  static servRoleInfo: Record<number, { jihuo: number; zhuanhua2: number }> = {};
  /** The owned characters just before the last draw or claim. */
  static choukayhRoleArr: { key: number; bansheng: number; level: number }[] = [];
  /** Cards whose duplicate went to the first conversion. */
  static shiyue: number[] = [];
  static zhuanhuan2_goods: { goodsid: number; num: number }[] = [];
  static zhuanhuan_list: ConversionRecord[] = [];
  /** Event tokens of the last pet draw that no reveal has shown yet. */
  static xshd3Count = 0;

  static JudgeGoodsState(goodsId: number): { id: number; shiyue: number; roleId: number; isRole: boolean } {
    const goods = LocalConfig.getItemLInfo(goodsId);
    const role = goods && isSame(goods.type, SYNTYPE.ChouKaRoleType) && LocalConfig.mRole.getRoleInfoById(goods.baseid);
    if (!role) return { id: goodsId, shiyue: 0, roleId: 1, isRole: false };
    return { id: goodsId, shiyue: Number(role.goods), roleId: Number(role.id), isRole: true };
  }

  static updateSerRoleInfo(): void {
    const all = Object.entries(GameService.role.getAllRole() ?? {});
    CHOUKA.servRoleInfo = Object.fromEntries(all.map(([id, record]) => [id, { ...record }]));
  }

  static captureOwned(): void {
    CHOUKA.choukayhRoleArr = [...GameService.role.jhRoleArr];
  }

  static clearConversions(): void {
    CHOUKA.shiyue = [];
    CHOUKA.zhuanhuan2_goods = [];
    CHOUKA.zhuanhuan_list = [];
  }

  /** Records how a claimed card was converted, by comparing the snapshot with the current records. */
  static chouKaGetAwardByRold(goodsId: number, recordId: number): void {
    const card = LocalConfig.getItemLInfo(goodsId)?.baseid;
    const role = CHOUKA.choukayhRoleArr
      .map(({ key }) => LocalConfig.mRole.getRoleById(key))
      .find((row) => row && isSame(row.roleid, card));
    if (!role?.goods) return;
    const record = { id: recordId, jihuo: 0, zhuanhuan1: 0, zhuanhuan2: 0 };
    CHOUKA.zhuanhuan_list.push(record);

    const before = CHOUKA.servRoleInfo[Number(role.id)];
    const after = GameService.role.getAllRole()?.[Number(role.id)];
    if (!before || !after) return;
    const { cap, item, count } = conversionTerms(LocalConfig.getItemLInfo(role.goods)?.zhuanhua2);
    if (before.jihuo === 0) {
      if (after.jihuo === 1) before.jihuo = record.jihuo = 1;
    } else if (before.zhuanhua2 < cap && after.zhuanhua2 <= cap) {
      before.zhuanhua2++;
      CHOUKA.shiyue.push(goodsId);
      record.zhuanhuan1 = 1;
    } else if (after.zhuanhua2 >= cap) {
      const known = CHOUKA.zhuanhuan2_goods.find(({ goodsid }) => goodsid === item);
      if (known) known.num += count;
      else if (item) CHOUKA.zhuanhuan2_goods.push({ goodsid: item, num: count });
      record.zhuanhuan2 = count;
    }
  }

  static GetZhuanHuanState(recordId: number): number {
    const record = CHOUKA.zhuanhuan_list.find(({ id }) => id === recordId);
    if (record && record.zhuanhuan2 > 0) return Conversion.SECOND;
    return record?.zhuanhuan1 === 1 ? Conversion.FIRST : Conversion.NONE;
  }
}
