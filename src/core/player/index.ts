export * from './_FactionService';
export * from './_MyDetailService';
export * from './S_MyDetail';
export * from './S_Redp';
