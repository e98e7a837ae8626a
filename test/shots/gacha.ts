/*
 * Opens a pool of the draw window and shows it at rest, with a dialog on top, or at a stage of a
 * draw. The draw scenes build on one another: the deal prepares tickets and a lucky result, and
 * the turned and revealed variants go on from there and pass its undo through. Pools are chosen by
 * their enum value, and the pet pool needs extra steps.
 */
import { given, loader, open, pass, type Scene, tap, touch } from '#test/kit/scenes';
import { GameService } from '@/core/services/GameService';
import { ZhanlingRoleShow } from '@/features/pass/season/ZhanlingRoleShow';
import { CardPoolType, POOLS, type Pool } from '@/gacha/pools';

const { RoleXS, RoleXD_SP, Role_SELFSELECT, RoleSQ, RoleXD, RoleCZ, PetCZ } = CardPoolType;
const BACKGROUND = { x: 40, y: 360 };

/**
 * The pet pool has to be unlocked before the window opens, and its activity data is requested
 * afterwards, with a short wait for the answer. Any other pool is ready once the window is open.
 */
async function openPool(pool: Pool): Promise<void> {
  if (pool === PetCZ) await given('gacha.petPoolUnlocked');
  await open('chouka', pool);
  if (pool !== PetCZ) return;
  GameService.activity.req2628(115);
  await pass(300);
}

/** Deals a draw with the pool's best card in it; the undo takes the gains away that closing lists. */
async function deal(pool: Pool, button: string) {
  // Tickets and luck are both set before the button is tapped. The item and the server's type come
  // from the pool's own entry, so the same steps work for each pool.
  await given('city.holds', { [POOLS[pool].ticket.item]: 20 });
  await given('gacha.lucky', POOLS[pool].serverType);
  await openPool(pool);
  await tap(`Choukachi_MWin/${button}`);
  await pass(1000);
  // Closing the windows brings up the panel that lists the gains, so the panel is hidden after
  // them and not before.
  return () => {
    loader().closeAllWindow();
    loader().hideGetItemPanel();
  };
}

const turned = (pool: Pool, button: string) => async () => {
  const undo = await deal(pool, button);
  // Both touches are started together, the second held back by 130 ms, so that gap doesn't grow
  // with the time the first touch takes to finish.
  await Promise.all([touch(BACKGROUND), pass(130).then(() => touch(BACKGROUND))]);
  await pass(600);
  return undo;
};

/**
 * Goes on from the deal like the turned variant, but taps a control of the draw window instead of
 * the background, and waits longer for the reveal.
 */
const revealed = (pool: Pool, button: string) => async () => {
  const undo = await deal(pool, button);
  await tap('ChoukaIng/a10');
  await pass(2400);
  return undo;
};

const tapped =
  (pool: Pool, ...paths: string[]) =>
  async () => {
    await openPool(pool);
    for (const path of paths) await tap(path);
  };

export default {
  newbie: tapped(RoleXS),
  special: tapped(RoleXD_SP),
  selfSelect: tapped(Role_SELFSELECT),
  secondSelect: tapped(RoleSQ),
  standard: tapped(RoleCZ),
  pets: tapped(PetCZ),
  showPetAssignWin: tapped(PetCZ, 'Choukachi_MWin/n67'),
  openPetSelectWin: tapped(PetCZ, 'Choukachi_MWin/n67', 'PetAssignWin/slot'),
  showChouka_roleSelect_DetailWin: tapped(Role_SELFSELECT, 'Choukachi_MWin/n72'),
  showChouka_roleSelect_SelectWin: tapped(Role_SELFSELECT, 'Choukachi_MWin/n72', 'Chouka_roleSelect_DetailWin/slot'),
  showChouka_SqRoleSelect_SelectWin: tapped(RoleSQ, 'Choukachi_MWin/n72', 'Chouka_SqRoleSelect_DetailWin/slot'),
  showChouka_SqRoleSelect_DetailWin: async () => {
    // Requests the data before the pool and its detail window are opened, which the plain
    // selection scene does without.
    GameService.activity.req2631(28);
    await tapped(RoleSQ, 'Choukachi_MWin/n72')();
  },
  claim: async () => {
    await given('gacha.claimCounter', 450);
    // The helper returns a scene and doesn't run it, hence the second pair of brackets.
    await tapped(RoleCZ, 'Choukachi_MWin/n55', 'ChoukaSp/n14/n0')();
  },
  dealt: () => deal(RoleXD_SP, 'n45'),
  turned: turned(RoleXD, 'n45'),
  petCards: turned(PetCZ, 'n36'),
  reveal: revealed(RoleXD, 'n44'),
  petReveal: revealed(PetCZ, 'n8'),
  passReveal: async () => {
    await open('zhanling');
    const show = new ZhanlingRoleShow();
    show.reveal({ id: 12, role_id: 110012, index: 1, isRole: true, isTrans: false });
    await pass(3000);
    // The show is created here and not by a window, so the undo must destroy this very instance.
    return () => show.destroy();
  },
} satisfies Record<string, Scene>;
