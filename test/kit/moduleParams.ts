const HOUR = 3_600_000;

/** What module windows show nothing without, by module key. */
export const moduleParams = (now: number): Readonly<Record<string, unknown>> => ({
  timeLoading: 20_000,
  offline: { id: 1, time: now - 3 * HOUR, get_time: now - 2 * HOUR, zhengZhanLevel: 9, gjsy_jinZhuLevel: 2 },
});
