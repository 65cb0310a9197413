/*
 * Finds the fee editor for a coin and puts itself between that editor and the owner of the fee. An
 * edited fee is first reported as an event, next to the one it replaces, and then passed on
 * unchanged.
 */
import type { FeeAccessibility } from '@/chains/wallet/kinds';
import type { RawData, TxFee } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { getFeeCoinType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getEventNetworkByCoinType } from '@/services/coins/coinLookup';
import { useCurrentRoute } from '@/state/route';
import { findFeeEditor } from '../../chains/feeEditors';
import { trackUserEditedTxFeeEvent } from './trackUserEditedTxFeeEvent';

export interface EditTxFeeContainerProps {
  wallet: Wallet;
  coinType: CoinType;
  feeAccessibility: FeeAccessibility;
  visible: boolean;
  setVisible: (visible: boolean) => void;
  fee?: TxFee;
  rawData: RawData;
  setFeeInfo: (fee: TxFee) => void;
}

/** Opens the chain's own fee editor. The edited fee replaces the estimate. */
export function EditTxFeeContainer(props: EditTxFeeContainerProps) {
  const { coinType, visible, setVisible, fee, rawData, feeAccessibility } = props;
  const currentRouteName = useCurrentRoute()?.routeName;

  // The old amount comes from the props of this render, so it is still the fee before the edit, or
  // undefined if there was none yet.
  const setFeeInfo = (edited: TxFee) => {
    trackUserEditedTxFeeEvent({
      oldFee: fee?.amount,
      newFee: edited.amount,
      network: getEventNetworkByCoinType(coinType),
      symbol: edited.symbol,
      currentRouteName,
    });
    props.setFeeInfo(edited);
  };

  // The editor is looked up by the transaction's own coin, but is given the coin that the fee is
  // paid in. React keeps what was typed only while the same component comes back for a coin; a new
  // one on each render would mount the editor afresh.
  const FeeEditor = findFeeEditor(coinType);
  return (
    <FeeEditor
      wallet={props.wallet}
      coinType={getFeeCoinType(coinType)}
      visible={visible}
      setVisible={setVisible}
      fee={fee}
      setFeeInfo={setFeeInfo}
      rawData={rawData}
      feeAccessibility={feeAccessibility}
    />
  );
}
