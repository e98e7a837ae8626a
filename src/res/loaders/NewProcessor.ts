import { type ResProcessor, res } from '@/engine/res';

/** Resources of the type "cfg": the bytes of the file. */
export class NewProcessor implements ResProcessor {
  load(...args: Parameters<ResProcessor['load']>): void {
    res.getProcessor('bin')!.load(...args);
  }
}
