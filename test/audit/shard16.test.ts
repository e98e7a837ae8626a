/*
 * Without chosen names, declares the runs whose index modulo 24 is 16, such as 40.
 */
import { auditShard } from './suite';

await auditShard(16);
