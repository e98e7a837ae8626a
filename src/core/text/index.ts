export * from './Catalogue';
export * from './ColorConst';
export * from './FilterWordConfig';
export * from './FioLang';
export * from './GetTextUtil';
export * from './StringUtil';
