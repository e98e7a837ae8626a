/** How far the app's shell handles zip packs. */
export const ZipMode = {
  /** A start was attempted in an unexpected state. */
  UNKNOWN: -2,
  /** Not asked yet, or not started. */
  UNSET: -1,
  NONE: 0,
  MAPS: 1,
  ALL: 2,
  DEBUG: 3,
} as const;

/** The shell's functions for zip packs: of a shell for all kinds, and of one for maps alone. */
export const ZIP_CALLS = {
  all: { has: ['hasResZip', 'hasRes'], download: 'startResZip', del: 'delResZip' },
  maps: { has: ['gameMapLevel', 'isMap'], download: 'downMap', del: 'deleteMap' },
} as const;
/** The shell's answer that a download has ended. */
export const ZIP_COMPLETED = 'zipCompleted';

const TEXTS: Readonly<Record<number, string>> = {
  [ZipMode.UNKNOWN]: '[未知版本]',
  [ZipMode.UNSET]: '[无初始化SDK]',
  [ZipMode.NONE]: '[无zipSDK版本]',
  [ZipMode.MAPS]: '[仅地图版本]',
  [ZipMode.ALL]: '[全小包版本]',
  [ZipMode.DEBUG]: '[仅测试版]',
};

export const zipModeText = (mode: number): string => TEXTS[mode] ?? `[未知的:${mode}]`;
