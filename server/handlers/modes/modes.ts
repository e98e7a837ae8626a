/*
 * Answers two requests with fixed replies, whoever asks.
 */
import { on } from '#server/api';
import { Cmd } from '@/core/net/messages';

on(Cmd.req3000, () => ({ zhengZhanLevel: 1 }));
on(Cmd.autoZhengzhan, () => ({}));
