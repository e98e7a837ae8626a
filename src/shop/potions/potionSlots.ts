import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';

export const WORKSHOP = view('a_zhucheng', 'libaoui');
export type WorkshopView = ShownBy<typeof WORKSHOP>;

/** An effect and how far before the potion's icon it is played. */
export type SlotEffect = readonly [id: number, left: number, up: number];

// biome-ignore format: one slot a line
const SLOTS = [
  { id: 1, children: ['m_n1', 'm_n7', 'm_n9', 'm_n40', 'm_n8', 'm_n10'], available: [7210, 102, 95], on: [7211, 122, 126] },
  { id: 2, children: ['m_n4', 'm_n12', 'm_n142', 'm_n41', 'm_n13', 'm_n15'], available: [7212, 196, 167], on: [7213, 96, 114] },
  { id: 3, children: ['m_n2', 'm_n17', 'm_n19', 'm_n42', 'm_n18', 'm_n26'], available: [7214, 103, 100], on: [7215, 110, 94] },
] as const;

/** The three potions with their children of the view. */
export const slotsOf = (comp: WorkshopView) =>
  SLOTS.map(({ children: [icon, count, countdown, button, description, cardMark], ...slot }) => ({
    ...slot,
    icon: comp[icon],
    count: comp[count],
    countdown: comp[countdown],
    button: comp[button],
    description: comp[description],
    cardMark: comp[cardMark],
  }));

export type Slot = ReturnType<typeof slotsOf>[number];
