/*
 * Shows energy as a bar with a caption and floats the difference over the player when it has
 * risen. The last value is kept between calls to work out that gain.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import type { RoundFly3 } from '@/battle/fx/RoundFly3';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameSceneManager } from '@/scene/GameSceneManager';
import type { Scope } from '@/ui/windows/Scope';
import { type HudView, playSound } from '../hudView';

const proBarKey = 'BMUIMJD';
const GLOW = [7169, -16, -13] as const;
const GAIN = { y: -160, color: 0xcb7afa, size: 20, sound: 'dz12' };

/** The energy bar of the trial tower or the endless mode; gains rise over the player. */
export class EnergyMeter {
  private lastSLTEnergy = 0;

  constructor(
    private readonly bar: HudView['m_pro_tili1'],
    private readonly pointName: string,
    private readonly scope: Scope,
  ) {}

  show(energy: number, max: number): void {
    const { bar } = this;
    // Rounds down to whole percents: 50 of 70 gives 71.4, so 0.71, and 999 of 1000 stays at 0.99
    // rather than looking full. A maximum of 0 gives an empty bar.
    bar.m_bar.fillAmount = max > 0 ? Math.min(1, Math.floor((100 * energy) / max) / 100) : 0;
    bar.m_n2.text = `${energy}/${max}`;
    if (max <= 0 || energy < max) {
      this.scope.removeEffect(proBarKey);
      EffectManager.playOnceUIEffect(bar, ...GLOW);
    } else if (!EffectManager.getEffMsg(proBarKey)) this.scope.loopEffect(bar, ...GLOW, proBarKey);
    if (energy > this.lastSLTEnergy) this.showGain(energy - this.lastSLTEnergy);
    // Updated after losses and without a player too, so the next gain counts from the current
    // value.
    this.lastSLTEnergy = energy;
  }

  private showGain(gain: number): void {
    const own = GameSceneManager.getPlayer();
    if (!own) return;
    const text = own.addChild(PoolManager.getInstance().create<RoundFly3>(PoolManager.CRoundFly3)!);
    text.setFlyDoneRecycle(true);
    text.move(0, GAIN.y);
    text.startText2(`${this.pointName}+${gain}`, GAIN.color, GAIN.size);
    playSound(GAIN.sound);
  }
}
