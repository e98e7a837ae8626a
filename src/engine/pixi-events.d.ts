declare module 'pixi.js/events';
