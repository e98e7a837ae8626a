/** Base of small records that are filled from plain objects or XML nodes. */
export class BaseInfo {
  /** Takes over the members that are fields of this record, as numbers where it holds a number. */
  parse(source: object): void {
    const fields = this as Record<string, unknown>;
    for (const [name, value] of Object.entries(source)) {
      if (Object.hasOwn(this, name)) fields[name] = typeof fields[name] === 'number' ? Number(value) : value;
    }
  }

  setAttributesByXml<T extends object>(node: Element, target: T): T {
    for (const { name, value } of node.attributes) (target as Record<string, unknown>)[name] = value;
    return target;
  }

  destory(): void {}
}
