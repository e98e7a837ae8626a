export * from './copyText';
export * from './HostCalls';
export * from './miniGame';
export * from './shell';
export * from './zipModes';
