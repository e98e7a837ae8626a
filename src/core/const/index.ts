export * from './DefConst';
export * from './GConst';
export * from './ObjTypeCons';
