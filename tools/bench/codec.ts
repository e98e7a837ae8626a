/*
 * Cuts one joined string of 5,000 framed answers apart again and parses each payload, while the
 * bare side only runs JSON.parse over as many payloads made from the same moves.
 */
import { cutAnswers, frameAnswer, parseFrame } from '@/core/net/codec';
import type { Bench } from '../bench';

const moves = Array.from({ length: 5000 }, (_, i) => ({ id: i, x: i % 90, y: i % 60, type: 1 }));
const payloads = moves.map((data) => JSON.stringify({ cmdid: 1503, data }));
const stream = moves.map((data) => frameAnswer(1503, data)).join('');

const list: Bench[] = [
  {
    title: '5000 messages out of the stream, beside JSON.parse alone',
    ours: () => cutAnswers(stream, (payload) => parseFrame(payload)),
    bare: () => payloads.forEach((payload) => void JSON.parse(payload)),
    limit: 2,
  },
];
export default list;
