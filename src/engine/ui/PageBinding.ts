import type { Controller } from './Controller';
import type { NodeOptions, NodeState } from './schema';
import type { UIObject } from './UIObject';
import type { UIPackage } from './UIPackage';

type States = NonNullable<NodeOptions['states']>[string];

/** Properties that only some kinds have. */
type Styled = UIObject & { color?: string; fontSize?: number };

/** How far the target has moved from where it was authored, as on a longer screen; pages name authored places. */
const driftOf = (target: Styled, key: keyof NodeState): number =>
  key === 'x' ? target.driftX : key === 'y' ? target.driftY : 0;

function read(target: Styled, key: keyof NodeState): unknown {
  const drift = driftOf(target, key);
  return drift ? Number(target[key]) - drift : target[key];
}

function write(target: Styled, key: keyof NodeState, value: unknown): void {
  const drift = driftOf(target, key);
  (target as unknown as Record<string, unknown>)[key] = drift ? Number(value) + drift : value;
}

/** Ties a child to the controllers of its component: on which pages it shows, and what it looks like there. */
export class PageBinding {
  /** Values outside of the pages that name them, and what the current pages have set. */
  private readonly own: Partial<Record<keyof NodeState, unknown>> = {};
  private readonly given: Partial<Record<keyof NodeState, unknown>> = {};

  /** What the pages of a controller change. */
  private readonly keys: Record<string, readonly (keyof NodeState)[]> = {};
  private readonly pages: NonNullable<NodeOptions['pages']>;
  private readonly states: NonNullable<NodeOptions['states']>;

  constructor(
    private readonly target: UIObject,
    options: NodeOptions,
    private readonly source: UIPackage,
  ) {
    this.pages = options.pages ?? {};
    this.states = options.states ?? {};
    for (const [name, states] of Object.entries(this.states)) {
      this.keys[name] = [
        ...new Set(Object.values(states).flatMap((state) => Object.keys(state) as (keyof NodeState)[])),
      ];
    }
  }

  /** Puts the selected page of a changed controller into effect; `find` answers the others. */
  apply(changed: Controller, find: (name: string) => Controller | null): void {
    if (this.pages[changed.name]) {
      this.target.setPagesShow(
        Object.entries(this.pages).every(([name, pages]) => {
          const controller = find(name);
          return !controller || pages.some((page) => controller.isOn(page));
        }),
      );
    }
    const states = this.states[changed.name];
    if (states) this.applyState(states, changed);
  }

  private applyState(states: States, controller: Controller): void {
    const wanted = states[controller.selectedPage] ?? states[controller.selectedIndex] ?? {};
    for (const key of this.keys[controller.name]!) {
      const now = read(this.target, key);
      // What code has set meanwhile counts from now on wherever no page says otherwise.
      if (!(key in this.given) || this.given[key] !== now) this.own[key] = now;
      if (key in wanted) {
        write(this.target, key, this.authored(key, wanted[key]));
        this.given[key] = read(this.target, key);
      } else {
        write(this.target, key, this.own[key]);
        delete this.given[key];
      }
    }
  }

  private authored(key: keyof NodeState, value: unknown): unknown {
    if (key === 'text') return this.source.text(String(value));
    return key === 'icon' ? this.source.resolve(String(value)) : value;
  }
}
