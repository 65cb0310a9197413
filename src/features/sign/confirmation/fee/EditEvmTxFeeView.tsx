/*
 * Shows the EVM fee screen in a sheet and connects it to useEvmEditTxFee, which supplies the
 * prices and parameters and takes what the user applies. The applied level is held here and handed
 * back to the screen as its initial one. Closing, by the backdrop or from the screen, goes through
 * setVisible of the owner.
 */
import { useState } from 'react';
import type { EvmRawData } from '@/chains/ethereum/evmRawData';
import { FeeAccessibility } from '@/chains/wallet/kinds';
import type { TxFee } from '@/chains/wallet/rawData';
import type { CoinType } from '@/coins/coinType.table';
import { EvmTxFeeScreen } from '@/features/evmTxFee/EvmTxFeeScreen';
import type { EstimatedLevel } from '@/features/evmTxFee/evmFee';
import { FeeSheet } from './FeeSheet';
import { useEvmEditTxFee } from './useEvmEditTxFee';

interface Props {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  rawData: EvmRawData;
  feeAccessibility: FeeAccessibility;
  fee?: TxFee;
  setFeeInfo: (fee: TxFee) => void;
  coinType: CoinType;
}

export function EditEvmTxFeeView({ visible, setVisible, coinType, ...options }: Props) {
  const { fee, rawData, setFeeInfo } = options;
  // Undefined until a fee is applied. A level that was only looked at before closing never gets
  // here.
  const [level, setLevel] = useState<EstimatedLevel>();
  // Nobody is asked for prices while the editor is closed.
  const feeAccessibility = visible ? options.feeAccessibility : FeeAccessibility.NONE;
  const { isEIP1559, apiTxFeeObj, txFeeParams, onApplyRawData } = useEvmEditTxFee({
    rawData,
    feeAccessibility,
    fee,
    setFeeInfo,
  });
  const close = () => setVisible(false);
  // The screen gets the caller's feeAccessibility, not the one above that turns to NONE while the
  // sheet is closed.
  return (
    <FeeSheet visible={visible} onClose={close}>
      <EvmTxFeeScreen
        apiTxFeeObj={apiTxFeeObj}
        coinType={coinType}
        txFeeParams={txFeeParams}
        feeAccessibility={options.feeAccessibility}
        isEIP1559={isEIP1559}
        symbol={fee?.symbol ?? ''}
        initialLevel={level}
        onClose={close}
        onApply={(chosen, applied) => {
          setLevel(chosen);
          onApplyRawData(chosen, applied);
        }}
      />
    </FeeSheet>
  );
}
