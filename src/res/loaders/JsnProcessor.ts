import { JnProcessor } from './JnProcessor';

/** Resources of the type "jsn", which the login stage loads: JSON, like "jn". */
export class JsnProcessor extends JnProcessor {}
