export * from './LayerManager';
export * from './LoadConst';
export * from './PlatFromConst';
export * from './page';
export * from './services';
export * from './WebParamInfo';
