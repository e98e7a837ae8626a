import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StoryEvent } from '../../StoryEvent';

/** How far the older tutorial's plot has come. */
export const plotProgress = (): number => Number(GameService.myDetail.myDetail.zhanyi_juben2_id);

/** The tutorial can't be skipped before the hero has a name. */
export const isUnnamed = (): boolean =>
  WebParamInfo.VERTYPE_XINSHOU
    ? GameService.zhanyi.storyState(StoryEvent.ID_RENAME) === StoryEvent.STATE_noDone
    : plotProgress() < StoryEvent.ID_END_ZHANYI;

export const skipQuestion = (): string => gettext('确定要跳过剧情体验与新手教学吗？');
