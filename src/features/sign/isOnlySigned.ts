import { UiDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';

/** Messages and typed data are returned to the app, and never sent to the network. */
export const isOnlySigned = (wallet: Wallet, rawData: RawData): boolean =>
  [UiDisplayType.Message, UiDisplayType.TypedData].includes(wallet.getUiDisplayType(rawData));
