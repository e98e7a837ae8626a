import { type Provided, provide } from '@/core/registry';
import { ZhuxianPanel } from './ZhuxianPanel';
import './NewMainCity';
import './OfflineWindow';
import './SimplePanel';

const classes = provide({ ZhuxianPanel });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}

import './JudgeRedPoint_Win';
