/*
 * Registers the boss panels and `Calculatedamage` with the core registry.
 */
import { type Provided, provide } from '@/core/registry';
import { BossHpPanel } from './BossHpPanel';
import { BossListPanel } from './BossListPanel';
import { BossSkillPanel } from './BossSkillPanel';
import { Calculatedamage } from './Calculatedamage';
import { StatisticsHurtPanel } from './StatisticsHurtPanel';

const classes = provide({ BossHpPanel, BossListPanel, BossSkillPanel, Calculatedamage, StatisticsHurtPanel });
/**
 * The types come from `classes`, so a class added there needs no second entry here.
 */
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
