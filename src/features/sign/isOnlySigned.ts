import { UiDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';

/** Messages and typed data are for whoever asked: the network never gets them. */
export const isOnlySigned = (wallet: Wallet, rawData: RawData): boolean =>
  [UiDisplayType.Message, UiDisplayType.TypedData].includes(wallet.getUiDisplayType(rawData));
