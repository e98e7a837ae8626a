import { table } from './kit/table';

/** The guide's way through the main city: what lights up, and who speaks. Step n is row n + 1. */
export default table('jiemian', [
  { id: 1, gaoliang: 0, duihuatxt: 1 },
  { id: 2, gaoliang: 1, duihuatxt: 0 },
  { id: 3, gaoliang: 2, duihuatxt: 2 },
  { id: 4, gaoliang: 3, duihuatxt: 0 },
  { id: 5, gaoliang: 4, duihuatxt: 3 },
  { id: 6, gaoliang: 5, duihuatxt: 0 },
]);
