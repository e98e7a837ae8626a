import { GameService } from '@/core/services/GameService';
import type { UIImage, UIText } from '@/engine/ui';

/** The modes in which characters carry their wounds from fight to fight, by their service. */
export type StatusSource = 'trialTower' | 'endless';

interface Gauge {
  visible: boolean;
  m_n2: UIText;
  m_bar: UIImage;
}

export const statusOf = (source: StatusSource | undefined, id: number) =>
  source && id > 0 ? GameService[source].getBarData(id) : null;

export const hasFallen = (source: StatusSource | undefined, id: number): boolean =>
  statusOf(source, id)?.isDead() ?? false;

/** Draws the health and mana bars of a card or cell; without a status they hide. */
export function drawGauges(
  { m_n22: health, m_n23: mana }: { m_n22: Gauge; m_n23: Gauge },
  status: { hpPer: number; mpPer: number } | null,
): void {
  for (const [gauge, percent] of [
    [health, status?.hpPer],
    [mana, status?.mpPer],
  ] as const) {
    gauge.visible = percent !== undefined;
    if (percent === undefined) continue;
    gauge.m_n2.text = `${percent}%`;
    gauge.m_bar.fillAmount = percent / 100;
  }
}
