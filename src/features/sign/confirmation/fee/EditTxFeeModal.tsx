import { useState } from 'react';
import { findCoinFacts } from '@/chains/wallet/coinFacts';
import type { TxFee } from '@/chains/wallet/rawData';
import type { CoinType } from '@/coins/coinType.table';
import { FeeErrorStatus, useFeeErrorStatus } from '@/features/feeEditor/FeeErrorText';
import { FeePanel, FeeTotal } from '@/features/feeEditor/FeePanel';
import { GasInput } from '@/features/feeEditor/GasInput';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { isDecimalPlacesTooLong } from '@/utils/amounts';
import { FeeSheet } from './FeeSheet';

interface Props {
  coinType: CoinType;
  fee?: TxFee;
  visible: boolean;
  setVisible: (visible: boolean) => void;
  setFeeInfo: (fee: TxFee) => void;
}

/** For chains whose fee is a single amount. */
export function EditTxFeeModal({ coinType, fee, visible, setVisible, setFeeInfo }: Props) {
  const { amount = '0', symbol = '' } = fee ?? {};
  const close = () => setVisible(false);
  return (
    <FeeSheet visible={visible} onClose={close}>
      <EditTxFeeView
        coinType={coinType}
        symbol={symbol}
        txFee={amount}
        onApply={changed => setFeeInfo({ ...fee, symbol, amount: changed })}
        onClose={close}
      />
    </FeeSheet>
  );
}

interface ViewProps {
  coinType: CoinType;
  symbol: string;
  txFee: string;
  onApply: (amount: string) => void;
  onClose: () => void;
}

export function EditTxFeeView({ coinType, symbol, txFee, onApply, onClose }: ViewProps) {
  const { t } = useTranslation();
  const [fee, setFee] = useState(txFee);
  const errorStatus = useFeeErrorStatus(fee, false);
  // The fee has at most as many decimals as the coin.
  const decimals = findCoinFacts(coinType)?.decimals;
  const change = (text: string) => {
    if (decimals === undefined || !isDecimalPlacesTooLong(decimals, text)) setFee(text);
  };
  return (
    <FeePanel
      errorStatus={errorStatus}
      disabled={errorStatus !== FeeErrorStatus.Idle}
      onApply={() => {
        onApply(fee);
        onClose();
      }}
      onClose={onClose}
    >
      <GasInput label={t('evmFee_label_fee')} unit={symbol} text={fee} setText={change} />
      <FeeTotal isInField fee={fee} symbol={symbol} coinType={coinType} />
    </FeePanel>
  );
}
