/*
 * Shows the sheet for editing the gas and gas price of an EVM transaction. A hook supplies the
 * current values and suggestions and takes what is applied. The chosen speed and the last applied
 * gas are kept here, outside the sheet, so they are still known when it opens again.
 */
import { useState } from 'react';
import { FeeAccessibility } from '@/chains/wallet/kinds';
import { EvmTxFeeScreen } from '@/features/evmTxFee/EvmTxFeeScreen';
import type { EstimatedLevel } from '@/features/evmTxFee/evmFee';
import { BigNumber } from '@/utils/decimal';
import { FeeSheet } from '../confirmation/fee/FeeSheet';
import type { FeeEditorProps } from './feeEditors';
import { useEvmEditTxFee } from './useEvmEditTxFee';

/** Edits gas and gas price, with the speeds that the backend suggests. */
export function EditEvmTxFeeView({ visible, setVisible, coinType, ...options }: FeeEditorProps) {
  const { wallet, fee, rawData, setFeeInfo } = options;
  const [level, setLevel] = useState<EstimatedLevel>();
  const [typed, setTyped] = useState<{ gas: string; estimate: string }>();
  // Gas prices are only fetched while the editor is open.
  const feeAccessibility = visible ? options.feeAccessibility : FeeAccessibility.NONE;
  const { isEIP1559, apiTxFeeObj, txFeeParams, onApplyRawData } = useEvmEditTxFee({
    wallet,
    rawData,
    feeAccessibility,
    fee,
    setFeeInfo,
  });
  // Applied gas takes the place of the estimate, which is therefore remembered beside it. If 21000
  // was estimated and 30000 applied, the estimate stays 21000 while the gas is "30000". Any other
  // gas counts as a new estimate.
  const estimatedGas = (typed?.gas === txFeeParams.gas && typed?.estimate) || txFeeParams.gas || '0';
  const close = () => setVisible(false);
  return (
    <FeeSheet visible={visible} onClose={close}>
      <EvmTxFeeScreen
        apiTxFeeObj={apiTxFeeObj}
        coinType={coinType}
        txFeeParams={txFeeParams}
        estimatedGas={estimatedGas}
        feeAccessibility={options.feeAccessibility}
        isEIP1559={isEIP1559}
        symbol={fee?.symbol ?? ''}
        initialLevel={level}
        onClose={close}
        onApply={(chosen, applied) => {
          setLevel(chosen);
          setTyped({ gas: new BigNumber(applied.gas).toFixed(), estimate: estimatedGas });
          onApplyRawData(chosen, applied);
        }}
      />
    </FeeSheet>
  );
}
