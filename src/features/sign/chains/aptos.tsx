import { type AptosFee, AptosTransferMapper } from '@/chains/aptos/aptosRawData';
import type { TxFee } from '@/chains/wallet/rawData';
import { EditTxFeeModal } from '../confirmation/fee/EditTxFeeModal';
import type { FeeEditorProps } from './feeEditors';

/** The network knows whole prices for a unit of gas alone: the fee becomes what its price comes to, which is signed. */
function toSignedFee(fee: TxFee): TxFee {
  const { gasLimit } = fee as Partial<AptosFee>;
  return gasLimit ? { ...fee, amount: AptosTransferMapper.getHighestFee(fee.amount, gasLimit) } : fee;
}

export const EditAptosTxFeeModal = ({ setFeeInfo, ...props }: FeeEditorProps) => (
  <EditTxFeeModal {...props} setFeeInfo={fee => setFeeInfo(toSignedFee(fee))} />
);
