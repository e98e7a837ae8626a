export * from './LoadingView';
export * from './LoadModuleManager';
export * from './MainLayer';
export * from './TimeLoading';
