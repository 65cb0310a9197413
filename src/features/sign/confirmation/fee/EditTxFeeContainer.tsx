import type { FeeAccessibility } from '@/chains/wallet/kinds';
import type { RawData, TxFee } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { getFeeCoinType, isEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getEventNetworkByCoinType } from '@/services/coins/coinLookup';
import { useCurrentRoute } from '@/state/route';
import { EditEvmTxFeeView } from './EditEvmTxFeeView';
import { EditTxFeeModal } from './EditTxFeeModal';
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

/** Opens the editor that suits the chain. What it applies takes the place of the fee. */
export function EditTxFeeContainer(props: EditTxFeeContainerProps) {
  const { coinType, visible, setVisible, fee, rawData, feeAccessibility } = props;
  const currentRouteName = useCurrentRoute()?.routeName;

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

  const editor = { coinType: getFeeCoinType(coinType), visible, setVisible, fee, setFeeInfo };
  return isEvm(coinType) ? (
    <EditEvmTxFeeView {...editor} rawData={rawData} feeAccessibility={feeAccessibility} />
  ) : (
    <EditTxFeeModal {...editor} />
  );
}
