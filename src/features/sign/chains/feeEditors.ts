/** The fee editor of each chain. */
import type { ComponentType } from 'react';
import { isUtxoCoin } from '@/chains/bitcoin/utxoCoins';
import type { FeeAccessibility } from '@/chains/wallet/kinds';
import type { RawData, TxFee } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { getMainCoin, isEvm } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { EditTxFeeModal } from '../confirmation/fee/EditTxFeeModal';
import { EditAptosTxFeeModal } from './aptos';
import { EditBtcTxFeeView } from './bitcoin';
import { EditEvmTxFeeView } from './ethereum';
import { EditKaspaTxFeeModal } from './kaspa';
import { EditSolanaTxFeeModal } from './solana';

export interface FeeEditorProps {
  /** The one that signs. */
  wallet: Wallet;
  /** The coin that pays the fee. */
  coinType: CoinType;
  visible: boolean;
  setVisible: (visible: boolean) => void;
  rawData: RawData;
  feeAccessibility: FeeAccessibility;
  fee?: TxFee;
  /** Replaces the fee. */
  setFeeInfo: (fee: TxFee) => void;
}

/** Chains whose fee has several parts, or its own rules. The first matching row is used. */
const EDITORS: readonly [fits: (coinType: CoinType) => boolean, editor: ComponentType<FeeEditorProps>][] = [
  [isEvm, EditEvmTxFeeView],
  [isUtxoCoin, EditBtcTxFeeView],
  [coinType => coinType === CoinType.KAS, EditKaspaTxFeeModal],
  [coinType => getMainCoin(coinType) === CoinType.SOL, EditSolanaTxFeeModal],
  [coinType => coinType === CoinType.APTOS, EditAptosTxFeeModal],
];

export const findFeeEditor = (coinType: CoinType): ComponentType<FeeEditorProps> =>
  EDITORS.find(([fits]) => fits(coinType))?.[1] ?? EditTxFeeModal;
