// What the operator sets: addresses and keys, without a new build. Names, meanings and defaults: src/core/settings.ts.
window.gameSettings = {};
