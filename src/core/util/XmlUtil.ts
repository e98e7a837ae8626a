/** What is read of an XML element. */
interface XmlNode {
  readonly nodeName: string;
  readonly children: ArrayLike<XmlNode>;
}

/** Finds parts of XML trees. */
export class XmlUtil {
  static getChildByKey<T extends XmlNode>(node: T | null | undefined, name: string): T | null {
    const children = Array.from(node?.children ?? []) as T[];
    return children.find((child) => child.nodeName === name) ?? null;
  }
}
