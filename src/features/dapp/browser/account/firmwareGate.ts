import { CardVersionSupport } from 'card/services/cardVersionSupport';
import { CoinType } from '@/coins/coinType.table';
import { CardType, QDFlowType } from '@/utils/cardId';

/** Older Uvo cards can't sign the requests of Solana pages. */
export const useShouldShowFirmwareUpdateModal =
  () =>
  (coinType: CoinType, flowType?: QDFlowType, seVersion?: number): boolean =>
    !!seVersion &&
    flowType === QDFlowType.QDUFlow &&
    coinType === CoinType.SOL &&
    !new CardVersionSupport(CardType.UVO, seVersion).isSupportSolSmartTx();
