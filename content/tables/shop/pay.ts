import { GameIds } from '@/core/const/GameIds';
import { cardOf } from '../kit/cast';
import { gift } from '../kit/gifts';
import { GOLD_LIST_PACKS } from '../kit/goldList';
import { PRODUCTS, product } from '../kit/products';
import { table } from '../kit/table';

/** Source stones for money, with what each adds once its first purchase, which is doubled, is made. */
const RECHARGES = [6, 30, 68, 128, 198, 328, 648];
for (const [i, yuan] of RECHARGES.entries()) {
  product(201 + i, `${10 * yuan}源初石`, yuan, 10 * yuan, { type: 1, ext: i ? yuan : 0 });
}
for (const [i, yuan] of [6, 30, 98, 198].entries()) {
  product(101 + i, `首充${10 * yuan}源初石`, yuan, 10 * yuan, { type: 1 });
}

product(GameIds.PAY_CONTRACT_ROLE, '等级契约·同伴', 68);
product(GameIds.PAY_CONTRACT_PET, '等级契约·召唤兽', 98);
product(GameIds.PAY_SHENYUAN, '深渊契约', 68);
product(GameIds.PAY_ENDLESS_NIGHTMARE, '噩梦契约', 98);
product(GameIds.XUANSHANG_LLZT, '高阶奖赏状', 68);
product(GameIds.XUANSHANG_ZZDT, '高阶悬赏令', 98);
product(GameIds.PAY_FIRSTPUTONG, '月卡·首月', 12);
product(GameIds.PAY_PUTONG, '月卡', 30);
product(GameIds.PAY_CHAOJI, '曙光祝福', 98);
for (const [i, pack] of GOLD_LIST_PACKS.entries()) product(GameIds.JINBANG_GIFT1 + i, pack.name, pack.yuan, pack.gift);

/** Its gift is for the first recharge, whatever was bought. */
product(1001, '首充赠礼', 6, gift(`${cardOf({ id: 13 })};1|171003;5|210002;300|210001;100000|100113;10`, '首充赠礼'));

export default table('mPay.parsePay', PRODUCTS);
