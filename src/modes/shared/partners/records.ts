import { GConst } from '@/core/const/GConst';
import { tsUtils } from '@/core/util/tsUtils';

/** Reads the fields of a record as a reply gives them; a bad one is told to developers and counts as empty. */
export class FieldReader {
  constructor(private readonly record: string) {}

  number(field: string, value: unknown): number {
    return this.accepts(field, tsUtils.I.checkNum(value), '不是数字') ? Number(value) : 0;
  }

  /** A text that may have come as a number. */
  text(field: string, value: unknown): string {
    return this.accepts(field, tsUtils.I.checkNumOrStr(value), '不是字符串也不是数字') ? String(value) : '';
  }

  private accepts(field: string, result: number, complaint: string): boolean {
    if (result <= 0) GConst.warnTip(`${this.record}的${field}${result < 0 ? '为空' : complaint}`);
    return result > 0;
  }
}
