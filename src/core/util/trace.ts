/** Writes one log line with the values joined by ",". */
export function trace(...values: readonly unknown[]): void {
  console.log(values.join(','));
}

export function error(..._values: readonly unknown[]): void {}

// A value as text with its kind in front, for keys that must not meet across kinds.
export const short = (value: unknown): string => `s_${value}`;
export const byte = (value: unknown): string => `b_${value}`;
export const int = (value: unknown): string => `i_${value}`;
export const utf = (value: unknown): string => `u_${value}`;
