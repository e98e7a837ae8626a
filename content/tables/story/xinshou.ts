import { Arrow, LESSONS, type Lesson } from '../kit/lessons';
import { table } from '../kit/table';

/** A step of type `enter` has no action of its own, so it works the control in its hole. */
const Step = { enter: 18, picture: 13, caption: 22, closeWindows: 106 } as const;
/** Picture steps, by the lesson's sign. */
const PICTURES: Readonly<Record<string, number>> = { manual: 1, pets: 2 };
const GAP = 8;

function steps({ sign, tip, resolve, entrance: [x, y, width, height, scaleMode, arrow] }: Lesson): string {
  const picture = PICTURES[sign];
  const arrowTip = arrow === Arrow.down ? [x + width / 2, y - GAP] : [x + width + GAP, y + height / 2];
  // The first lesson begins in the handbook, and only shows the way back to it.
  const type = sign === 'manual' ? Step.closeWindows : Step.enter;
  return [
    ...(picture ? [[Step.picture, picture, picture, 0, 0]] : []),
    [type, arrow, tip, ...arrowTip, x, y, width, height, scaleMode],
    [Step.caption, 0, resolve, 0, 0],
  ]
    .map((fields) => fields.join(';'))
    .join('|');
}

/** The step guide: one row for each lesson of the side-line guide. */
export default table(
  'mNewerGuild.parseNewer',
  LESSONS.map((lesson, i) => ({
    id: i + 1,
    type: 1,
    parameter: 0,
    txt: lesson.line,
    ...(i % 2 ? { type2: '2', icon: '3', name: '布鲁诺' } : { type2: '1', icon: '12', name: '赛琳' }),
    bgm: '1',
    zhiyin: steps(lesson),
  })),
);
