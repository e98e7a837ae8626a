import { table } from '../kit/table';

/**
 * The guide's way through the main city: what lights up, and who speaks. Step n is row n + 1. No line may end on step 3, 4
 * or 5: item lists open no tips while one of those is the last step.
 */
export default table('jiemian', [
  { id: 1, gaoliang: 0, duihuatxt: 1 },
  { id: 2, gaoliang: 0, duihuatxt: 2 },
  { id: 3, gaoliang: 101, duihuatxt: 0 },
  { id: 4, gaoliang: 102, duihuatxt: 0 },
  { id: 5, gaoliang: 103, duihuatxt: 0 },
  { id: 6, gaoliang: 104, duihuatxt: 0 },
  { id: 7, gaoliang: 105, duihuatxt: 0 },
  { id: 8, gaoliang: 0, duihuatxt: 3 },
  { id: 9, gaoliang: 106, duihuatxt: 0 },
  { id: 10, gaoliang: 107, duihuatxt: 0 },
  { id: 11, gaoliang: 108, duihuatxt: 0 },
]);
