export * from './BaseDataMgr';
export * from './ChatMgr';
export * from './Gsocket';
