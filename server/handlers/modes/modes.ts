import { on } from '#server/api';

on(3000, () => ({ zhengZhanLevel: 1 }));
on(3001, () => ({}));
