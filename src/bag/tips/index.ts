/*
 * Registers the tip classes with the registry and adds the same set to its type, so that both come
 * from the one object below.
 */
import { type Provided, provide } from '@/core/registry';
import { BuildTip } from './BuildTip';
import { EquipTip } from './EquipTip';
import { EquipTip1 } from './EquipTip1';
import { FuMoEquipTip } from './family/FuMoEquipTip';
import { MQEquipTip } from './family/MQEquipTip';
import { OtherEquipTip } from './family/OtherEquipTip';
import { SuitTip } from './family/SuitTip';
import { TianCiEquipTips } from './family/TianCiEquipTips';
import { XilianTip } from './family/XilianTip';
import { ItemTip } from './ItemTip';
import { OptionalGiftTip } from './OptionalGiftTip';
import { BuildItemTip } from './panels/BuildItemTip';
import { CangKuItemTip } from './panels/CangKuItemTip';
import { CangkuItemNewTip } from './panels/CangkuItemNewTip';
import { CaiLiaoTip } from './small/CaiLiaoTip';
import { ItemTimeTip } from './small/ItemTimeTip';
import { ShuxingTip } from './small/ShuxingTip';
import { SkillTip } from './small/SkillTip';
import { TujianTip } from './small/TujianTip';

/**
 * The shorthand properties make each class name its key, so renaming a class also changes the key
 * it is registered under.
 */
const classes = provide({
  BuildTip,
  EquipTip,
  EquipTip1,
  ItemTip,
  OptionalGiftTip,
  FuMoEquipTip,
  MQEquipTip,
  OtherEquipTip,
  SuitTip,
  TianCiEquipTips,
  XilianTip,
  BuildItemTip,
  CangKuItemTip,
  CangkuItemNewTip,
  CaiLiaoTip,
  ItemTimeTip,
  ShuxingTip,
  SkillTip,
  TujianTip,
});
/**
 * This merges into the registry's own interface and has no effect at run time. Because it is
 * derived from classes, a tip added to the object is typed without a second entry.
 */
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
