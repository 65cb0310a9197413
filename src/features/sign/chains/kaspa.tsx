import type { BtcFee, BtcRawData } from '@/chains/bitcoin/btcRawData';
import { settleFee } from '@/chains/kaspa/kasSignDataMapper';
import { readDecimal } from '@/utils/amounts';
import { EditTxFeeModal } from '../confirmation/fee/EditTxFeeModal';
import type { FeeEditorProps } from './feeEditors';

/** The fee is typed as an amount, but the transaction's size sets the least, and small change is added to it. */
export function EditKaspaTxFeeModal({ rawData, fee, setFeeInfo, ...props }: FeeEditorProps) {
  const settle = (typed: string) => readDecimal(typed) && settleFee({ ...rawData, fee } as BtcRawData, typed);
  return (
    <EditTxFeeModal
      {...props}
      fee={fee}
      settle={settle}
      setFeeInfo={edited => {
        const { amount, feeRate, selectedUtxos } = settle(edited.amount) ?? {};
        setFeeInfo(amount ? ({ ...edited, amount, feeRate, selectedUtxos } as BtcFee) : edited);
      }}
    />
  );
}
