import { lookup } from '@/core/registry';

export interface ShortcutDialog {
  /** The method of the module loader. */
  name: string;
  window: string;
  takesArguments: boolean;
  /** Methods that the row calls by name and the class doesn't have. */
  missing: string[];
}

interface Row {
  window: string;
  calls: readonly unknown[];
}
type WindowClass = { prototype: Record<string, ((...args: unknown[]) => void) | undefined> };

const BARE = ['initEvent', 'stopEvent', 'show'];
/** These would act at once, without the holder. */
const NO_ROWS = ['constructor', 'showRoleUID'];

/** The shortcuts that show a window whose class is in the client, found by calling each on a stand-in for the holder. */
export async function shortcutDialogs(): Promise<ShortcutDialog[]> {
  const { Shortcuts } = await import('@/ui/loader/shortcuts');
  const methods = Shortcuts.prototype as Record<string, () => void>;
  return Object.getOwnPropertyNames(methods).flatMap((name) => {
    const row = NO_ROWS.includes(name) ? undefined : rowOf(methods[name]!);
    const type = row && (lookup(row.window) as WindowClass | undefined);
    if (!row || !type) return [];
    const calls = row.calls.filter((call) => typeof call === 'string');
    const takesArguments = calls.some((call) => !BARE.includes(call) && (type.prototype[call]?.length ?? 0) > 0);
    return [{ name, window: row.window, takesArguments, missing: calls.filter((call) => !type.prototype[call]) }];
  });
}

function rowOf(method: () => void): Row | undefined {
  let shown: Row | undefined;
  const held = new Proxy({}, { get: (_, key) => (row: Row) => void (key === 'show' && (shown = row)) });
  method.call({ held });
  return shown;
}
