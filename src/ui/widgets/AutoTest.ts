import { Container } from 'pixi.js';
import { LayerManager } from '@/core/launch/LayerManager';
import { type Provided, provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { UIText } from '@/engine/ui';

type Action = (() => void) | null;

const SIZE = 20;
const PUBLIC = 1;

/** Orders to the test server, from the left on. */
const ORDERS = {
  resetHeiWu: '.heiwu -600',
  resetHp: '.zymp 1',
  showEnemy: '.makemon 99996',
  addTiLi: '.setrole dxc_tili 100',
} as const;

/**
 * Invisible places at the top of the stage that an automatic test taps: they send orders to the test server or do what
 * the open screen has set. Made once, and only with the platform's switch for it.
 */
export class AutoTest extends Container {
  static mainEvent: Action = null;
  static mainLog = '';
  private static readonly skillEvents: Action[] = [];

  /** Done once. */
  static setMainEvent(action: Action, log = ''): void {
    AutoTest.mainEvent = action;
    AutoTest.mainLog = log;
  }

  static setSkill1Event = (action: Action): void => AutoTest.setSkill(1, action);
  static setSkill2Event = (action: Action): void => AutoTest.setSkill(2, action);
  static setSkill3Event = (action: Action): void => AutoTest.setSkill(3, action);
  static setSkill4Event = (action: Action): void => AutoTest.setSkill(4, action);
  static setSkill5Event = (action: Action): void => AutoTest.setSkill(5, action);
  static setSkill6Event = (action: Action): void => AutoTest.setSkill(6, action);

  /** Skills count from 1. */
  static setSkill(skill: number, action: Action): void {
    AutoTest.skillEvents[skill] = action;
  }

  constructor() {
    super({ label: 'autoTestRoot', eventMode: 'passive' });
    for (const [name, order] of Object.entries(ORDERS)) {
      this.addTarget(name, () => GameService.myDetail.sendPublicChat(PUBLIC, '', order, false));
    }
    this.addTarget('startMainEvent', this.runMain);
    for (let skill = 1; skill <= 6; skill++) this.addTarget(`skill${skill}`, () => this.runSkill(skill));
    LayerManager.stage.root.addChild(this);
  }

  private addTarget(name: string, action: () => void): void {
    const target = new UIText();
    target.name = name;
    target.setUISize(SIZE, SIZE);
    target.setXY(10 + 40 * this.children.length, 0);
    target.onClick(action, this);
    this.addChild(target);
  }

  private runMain(): void {
    const { mainEvent, mainLog } = AutoTest;
    AutoTest.setMainEvent(null);
    mainEvent?.();
    if (mainLog) console.log(mainLog);
  }

  private runSkill(skill: number): void {
    const action = AutoTest.skillEvents[skill];
    if (!action) return;
    console.log(`点击skill${skill}`);
    action();
  }
}

const classes = provide({ AutoTest });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
