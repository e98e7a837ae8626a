/*
 * Passes position, alpha and visibility on to a list of siblings that stay children of their own
 * parent. Members enter and leave the list through `join` and `leave`, and work out afresh whether
 * they show when the group's state changes.
 */
import { UIObject } from './UIObject';

/** Ties siblings together: hiding, moving or fading the group does so with its members. */
export class UIGroup extends UIObject {
  private list: UIObject[] = [];

  constructor() {
    super();
    this.on('visibleChanged', this.refreshMembers, this);
  }

  get members(): readonly UIObject[] {
    return this.list;
  }

  override get x(): number {
    return super.x;
  }

  override set x(value: number) {
    const by = value - super.x;
    super.x = value;
    // Members keep their distance: a group going from 10 to 30 moves one at 50 to 70. The list is
    // still undefined while the base constructor runs, hence the fallback.
    for (const member of this.list ?? []) member.x += by;
  }

  override get y(): number {
    return super.y;
  }

  override set y(value: number) {
    const by = value - super.y;
    super.y = value;
    for (const member of this.list ?? []) member.y += by;
  }

  override get alpha(): number {
    return super.alpha;
  }

  override set alpha(value: number) {
    super.alpha = value;
    for (const member of this.list ?? []) member.alpha = value;
  }

  override refreshShown(): void {
    super.refreshShown();
    this.refreshMembers();
  }

  /** Called by the member that comes in or goes. */
  join(member: UIObject): void {
    if (!this.list.includes(member)) this.list.push(member);
  }

  leave(member: UIObject): void {
    this.list = this.list.filter((one) => one !== member);
  }

  protected override get takesTouches(): boolean {
    return false;
  }

  protected override disposing(): void {
    // `leave` builds a new array, so members leaving during this loop don't make it skip any.
    for (const member of this.list) member.group = null;
    super.disposing();
  }

  private refreshMembers(): void {
    for (const member of this.list) member.refreshShown();
  }
}
