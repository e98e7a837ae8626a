import { theme } from './kit/theme';
import { valley } from './meadow';

/** The same valley on a morning when one can't see across it. */
export default theme({ ...valley, look: { ...valley.look, fog: { color: '#dfe8ec', thick: 0.8 }, night: '#d0dae8' } });
