export * from './AType1';
export * from './AttributeType';
export * from './NewAttributeType';
