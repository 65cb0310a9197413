import { type AptosFee, AptosTransferMapper } from '@/chains/aptos/aptosRawData';
import type { TxFee } from '@/chains/wallet/rawData';
import { EditTxFeeModal } from '../confirmation/fee/EditTxFeeModal';
import type { FeeEditorProps } from './feeEditors';

/** The network only accepts whole prices per unit of gas, so the fee is rounded to such a price. */
function toSignedFee(fee: TxFee): TxFee {
  const { gasLimit } = fee as Partial<AptosFee>;
  return gasLimit ? { ...fee, amount: AptosTransferMapper.getHighestFee(fee.amount, gasLimit) } : fee;
}

export const EditAptosTxFeeModal = ({ setFeeInfo, ...props }: FeeEditorProps) => (
  <EditTxFeeModal {...props} setFeeInfo={fee => setFeeInfo(toSignedFee(fee))} />
);
