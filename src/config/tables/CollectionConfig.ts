/** Categories of the collection manual. */
export class CollectionConfig {}
