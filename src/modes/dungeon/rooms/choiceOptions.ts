/** An option of a choice event, with the outcome that the server has drawn for it. */
export interface ChoiceOption {
  option: number;
  label: string;
  /** Item id and amount; null when it is free. */
  cost: readonly [item: number, amount: number] | null;
  outcome: string;
}

/** Reads the offered options from an event's row, whose cells are "…;label;item;amount_…;text|…;text". */
export function choiceOptions(row: object | null, offered: unknown): ChoiceOption[] {
  return Object.entries(offered ?? {}).map(([option, outcomeIndex]) => {
    const cell = (row as Record<string, unknown> | null)?.[`choose${option}`];
    const [head = '', outcomes = ''] = String(cell ?? '').split('_');
    const [, label = '', item, amount] = head.split(';');
    return {
      option: Number(option),
      label,
      cost: Number(item) > 0 && Number(amount) > 0 ? [Number(item), Number(amount)] : null,
      outcome: outcomes.split('|')[Number(outcomeIndex)]?.split(';')[1] ?? '',
    };
  });
}
