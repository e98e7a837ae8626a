import { ConfigUtil } from '@/boot/host/ConfigUtil';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { CSSocket } from '@/core/net/CSSocket';
import { DragonLoader, LP_MapConfig, ResExtra, ResExtraSDK } from '@/res';

/** The packs that the shell keeps. */
const landed = (): string[] => Object.keys(JSON.parse(localStorage.getItem('shell_packs') ?? '{}'));

/** A skeletal actor, a walk grid and a pack that doesn't exist, on a client that an app's shell has started. */
export async function tryPacks() {
  // Downloads wait for the game's connection.
  CSSocket.WAIT_CONNET_ING = false;
  ConfigUtil.start_sdkzip();
  LocalConfig.initMapl({ 1: { id: 2, row: 180, col: 480 } });

  const loader = DragonLoader.create();
  await new Promise<void>((done) => loader.loadLonggu('70002', () => done(), loader));
  await new Promise<void>((done) => LP_MapConfig.getMapData2_download([2], done, null));
  const missing = await new Promise((done) => ResExtra.I.able_zip_eff(99999, (...answer) => done(answer), null));
  const packs = landed();
  ResExtraSDK.createrIns().del_zip('70002', 2);
  await new Promise((done) => setTimeout(done, 500));
  return {
    picture: loader.url_texture,
    loaded: loader.texture !== null,
    rows: LocalConfig.getMapl()[2]!.data!.length,
    missing,
    packs,
    left: landed(),
  };
}
