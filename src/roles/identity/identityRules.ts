import { gettext } from '@/core/text/GetTextUtil';
import type { RoleRecord } from '../roleMessages';

interface WordFilter {
  containsSpecialSymbols(text: string): boolean;
  isFilter(text: string): boolean;
}

const SPACES = /[ \u3000]/;

/** Why a name can't be used; null when it may be sent. */
export function nameFault(name: string, filter: WordFilter): string | null {
  if (filter.containsSpecialSymbols(name)) return gettext('名字含有非法字符！请重新输入');
  if (filter.isFilter(name)) return gettext('该名字带有敏感内容！请重新输入');
  if (!name) return gettext('请先输入您的名字');
  return SPACES.test(name) ? gettext('名字含有过滤字，无法创建！') : null;
}

/** The hero's present form and the other one. The role list holds both, so ownership decides where it can. */
export function heroForms(
  roles: Readonly<Record<number, Pick<RoleRecord, 'jihuo'>>> | null,
): [now: number, next: number] {
  const [first, second] = [roles?.[1], roles?.[2]];
  const ownsSecondOnly = second?.jihuo === 1 && first?.jihuo !== 1;
  return first && !ownsSecondOnly ? [1, 2] : [2, 1];
}
