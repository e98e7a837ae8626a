/** A row of the server list file. */
export interface ServerRow {
  id: number | string;
  serverid: number | string;
  /** Zone. */
  qu: number | string;
  /** Name of the zone. */
  server_name: string;
  fu_name: string;
  ip: string;
  port: number | string;
  /** 1 busy, 2 normal, 3 maintenance. */
  status: number | string;
  isnew: number | string;
  /** Milliseconds since 1970; 0 or missing: always open. */
  opentime?: number | string;
  fenzhi: string;
  hefuid: number | string;
}

/** Rows by record id. */
export type ServerList = Record<string, ServerRow>;

/** A game server that players can choose. */
export class L_ServerData {
  id = 0;
  server_id = 0;
  qu = 0;
  server_ip = '';
  server_port: number | string = 0;
  server_name = '';
  fu_name = '';
  status: number | string = 0;
  is_new: number | string = 0;
  start_time = 0;
  branch = '';
  hefu_id: number | string = 0;

  parseData(row: ServerRow): this {
    this.id = Number(row.id);
    this.server_id = Number(row.serverid);
    this.qu = Number(row.qu);
    this.server_ip = String(row.ip ?? '');
    this.server_port = row.port;
    this.server_name = String(row.server_name ?? '');
    this.fu_name = String(row.fu_name ?? '');
    this.status = row.status;
    this.is_new = row.isnew;
    this.start_time = Number(row.opentime) || 0;
    this.branch = row.fenzhi;
    this.hefu_id = row.hefuid;
    return this;
  }
}
