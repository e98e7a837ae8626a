import { GroundItem } from './GroundItem';

/** A drop that the server knows. */
export class DropItemEvent extends GroundItem {
  protected readonly lightPrefix = 'dropeff';

  playAnimation(goalX: number, goalY: number): void {
    this.alpha = 1;
    this.fly({ x: goalX, y: goalY }, 0);
  }
}
