/*
 * Shows the chat lines of one channel at a time and sends what the player types. The current
 * channel is the shared state: tabs change it through setToChannel, initData reads its lines from
 * GameService, and send addresses it. Lines aren't added one by one; a new message makes initData
 * show the whole list again. Typed text goes through runCommand first and is sent as chat only if
 * that finds no command. Taps on links inside a line go to followLink.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import type { ChatLine } from '@/core/player/playerInfo';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { needUIPackage } from '@/core/uiPackages';
import { Ev, listen } from '@/engine/events';
import { view } from '@/engine/ui';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { BoundList } from '@/ui/widgets';
import { GameWindowE, type ShownBy } from '@/ui/windows';
import { followHub } from '@/ui/windows/followHub';
import { runCommand } from './chatCommands';
import { followLink } from './chatLinks';
import { Channel, lineMarkup } from './chatMarkup';

const VIEW = view('gongping', 'liaotian');
const LINE = view('gongping', 'line');
const TAB = view('common', 'tab_side');

/**
 * In the order of the Channel numbers, which start at 1: the title at index 2 belongs to channel
 * 3.
 */
const tabTitles = () => [gettext('综合'), gettext('世界'), gettext('工会'), gettext('系统'), gettext('反馈')];

declare module '@/core/events/GEvent' {
  interface BusEvents {
    CHAT_PANEL_CLOSE: [];
  }
}

/** The chat: five channels, links to items and market listings, and a few command lines. */
export class NewChatPanel extends GameWindowE<ShownBy<typeof VIEW>> {
  /**
   * No real channel has the number 0, so the first setToChannel in the constructor isn't taken for
   * a repeat and does its work.
   */
  private channel = 0;
  private readonly input = this._viewComp.m_n7;
  private readonly tabs = new BoundList<string, ShownBy<typeof TAB>>(this._viewComp.m_n3, TAB, this, {
    draw: (title, tab) => (tab.title = title),
    tap: (_title, _tab, index) => this.setToChannel(index + 1),
  });
  private readonly lines = new BoundList(this._viewComp.m_n12.m_n1, LINE, this, { draw: this.renderListItem });

  constructor() {
    // Must come before super, which is given the view from this package.
    needUIPackage('gongping');
    super(VIEW);
    this.viewComp().m_bg.url = this.loadUI('gongping', 'bg.png');
    this.lines.list.setVirtual();
    this.tabs.show(tabTitles());
    this.setToChannel(Channel.ALL);
  }

  showChat(): void {
    this.show();
    this.initEvent();
  }

  closeChat(): void {
    this.hide();
    this.stopEvent();
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n2: closeButton, m_n9: sendButton, m_n5: locateButton } = this._viewComp;
    this.eL.addClick(closeButton, this.hide);
    this.eL.addClick(sendButton, this.send);
    this.eL.addClick(locateButton, this.locate);
    this.eL.addNotifyEvent(GEvent.CHAT_PANEL_CLOSE, this.closeChat);
    this.eL.addServicCommand(Cmd.sendPublicChat, this.chatBack, GameService.myDetail);
    followHub(this, this.eL);
    // Catches up with lines that came while the panel wasn't listening.
    this.initData();
  }

  setToChannel(channel: number): void {
    // Tapping the current tab again neither reloads the lines nor moves the scroll position.
    if (channel === this.channel) return;
    this.channel = channel;
    // Keeps the tab in step when the channel is set by code and not by a tap.
    this.tabs.list.selectedIndex = channel - 1;
    // The system channel is for reading only, so its input is locked and the send button hidden.
    const canWrite = channel !== Channel.SYSTEM;
    this.input.enabled = this.input.touchable = this._viewComp.m_n9.visible = canWrite;
    this.initData();
  }

  private chatBack(channel: number): void {
    // The combined channel refreshes for a message of any channel, the others just for their own.
    if (channel === this.channel || this.channel === Channel.ALL) this.initData();
  }

  private initData(): void {
    // A copy: the service drops old lines from its list while rows still show them.
    const lines = [...(GameService.myDetail.chatListDic[this.channel] ?? [])];
    this.lines.show(lines);
    this._viewComp.m_empty.visible = lines.length === 0;
    // An empty list has no last line, and its index would be -1.
    if (lines.length > 0) this.lines.list.scrollToView(lines.length - 1);
  }

  private renderListItem(line: ChatLine, row: ShownBy<typeof LINE>, index: number): void {
    const { m_n0: field } = row;
    field.text = lineMarkup(line, index);
    // The row takes the height of its text, which must be set first.
    row.height = field.height;
    listen(field, Ev.LINK, followLink, this);
  }

  private send(): void {
    const { text } = this.input;
    if (!text) return;
    const outcome = runCommand(text);
    // The last argument is false for a text that begins with a dot but matched no command.
    if (!outcome) GameService.myDetail.sendPublicChat(this.channel, '', text, !text.startsWith('.'));
    if (!outcome || outcome === 'clear') this.input.text = '';
    else if (outcome === 'hide') this.hide();
  }

  private locate(): void {
    const { mySceneInfo, mapID } = GameService.scene;
    // Without a scene or a player there is no position, and the input keeps its text.
    const cell = mySceneInfo && GameSceneManager.getPlayer()?.logicPoint;
    if (cell && mapID) this.input.text = `[${LocalConfig.getMapData_name(mapID)}(${cell.x},${cell.y})]`;
  }
}
