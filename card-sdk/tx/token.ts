import { commands } from 'maker-data/commands.table';
import { requireSuccess } from '../apdu/run';
import type { Transport } from '../transport/transport';

const slotCommand = (slot: number) =>
  slot === 1 ? commands.SET_ERC20_TOKEN : commands.SET_SECOND_ERC20_TOKEN;

/** Registers a token by the record that the maker has signed for it. */
export async function setToken(transport: Transport, token: string, slot = 1): Promise<true> {
  await requireSuccess(transport, slotCommand(slot), { data: token });
  return true;
}

/** Registers a token that the maker has not signed. */
export async function setCustomToken(transport: Transport, token: string, slot = 1): Promise<true> {
  await requireSuccess(transport, slotCommand(slot), { data: token, P1: '04', P2: '18' });
  return true;
}
