import { gettext } from '@/core/text/GetTextUtil';
import { Ev, listen } from '@/engine/events';
import type { UICombo } from '@/engine/ui';

const ALL = 0;

/** The entries of the second box; the first one lets everything pass. */
export type Grades = readonly { title(): string; passes(grade: number): boolean }[];

export const STAR_GRADES: Grades = [
  { title: () => gettext('全星级'), passes: () => true },
  { title: () => gettext('四星'), passes: (stars) => stars === 4 },
  { title: () => gettext('五星'), passes: (stars) => stars >= 5 },
];

export const PET_GRADES: Grades = [
  { title: () => gettext('全品级'), passes: () => true },
  { title: () => gettext('首领'), passes: (quality) => quality === 2 },
  { title: () => gettext('魔物'), passes: (quality) => quality === 1 },
];

// biome-ignore format: by element id
export const elementTitles = () => [
  gettext('全属性'), gettext('火属性'), gettext('水属性'), gettext('雷属性'), gettext('风属性'),
  gettext('岩属性'), gettext('草属性'), gettext('光属性'), gettext('暗属性'),
];

/** Two combo boxes that filter characters or pets by element and by grade. They keep their values while they live. */
export class RosterFilter {
  constructor(
    private readonly elementBox: UICombo,
    private readonly gradeBox: UICombo,
    private readonly grades: Grades,
    iconOf: (element: number) => string,
  ) {
    const titles = elementTitles();
    elementBox.icons = titles.map((_, element) => iconOf(element));
    elementBox.items = titles;
    gradeBox.items = grades.map(({ title }) => title());
    this.reset();
  }

  reset(): void {
    this.elementBox.selectedIndex = this.gradeBox.selectedIndex = ALL;
  }

  /** The listener goes with the boxes. */
  onChange(callback: () => void, owner: object): void {
    for (const box of [this.elementBox, this.gradeBox]) listen(box, Ev.CHANGE, callback, owner);
  }

  passes(element: number, grade: number): boolean {
    const wanted = this.elementBox.selectedIndex;
    return (wanted === ALL || wanted === element) && this.grades[this.gradeBox.selectedIndex]!.passes(grade);
  }
}
