export * from './copyText';
export * from './HostCalls';
export * from './miniGame';
