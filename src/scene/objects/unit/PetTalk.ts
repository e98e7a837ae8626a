/*
 * Makes a unit speak at intervals through a bubble that is created with the first line and reused
 * until the reset.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { needUIPackage } from '@/core/uiPackages';
import type { SceneMonster } from '../SceneMonster';
import { MonsterMaopao } from './MonsterMaopao';

const TALK_PERIOD = 60_000;
const ABOVE_BAR = 30;

/** Lets a unit of the player's party say a random line once a minute. */
export class PetTalk {
  private _maopao: MonsterMaopao | null = null;
  private _maopaoTid = -1;

  constructor(private readonly unit: SceneMonster) {}

  start(): void {
    // Ends the former loop, so that starting twice does not leave two running.
    this.stop();
    this._maopaoTid = App.timer.doLoop(TALK_PERIOD, this.say, this);
  }

  stop(): void {
    App.timer.clearTimer(this._maopaoTid);
    this._maopaoTid = -1;
  }

  say(): void {
    const line = LocalConfig.mTask.getRandPettalk();
    // The loop goes on, so a skipped line just means silence until the next turn.
    if (!line || !needUIPackage('hpBar')) return;
    const { mNameText: name, mHpBar: bar } = this.unit;
    this._maopao ??= this.unit.addChild(new MonsterMaopao());
    this._maopao.setMsg(line);
    // Centred on the name: x -40 and width 81 give 0.
    this._maopao.position.set(name ? name.x + Math.trunc(name.width / 2) : 0, (bar?.y ?? 0) - ABOVE_BAR);
  }

  reset(): void {
    this.stop();
    this._maopao?.destory();
    this._maopao = null;
  }
}
