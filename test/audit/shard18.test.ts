/*
 * Without chosen names, declares the runs whose index modulo 24 is 18, such as 42.
 */
import { auditShard } from './suite';

await auditShard(18);
