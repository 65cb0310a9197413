/*
 * Lets the user type a fee as one amount. EditTxFeeModal puts the view in a sheet and turns the
 * applied text back into a TxFee, while EditTxFeeView holds the text and judges it on every
 * render, by settle if that has an answer and otherwise by the least fee. The button works only if
 * the fee isn't too low and the error status is idle.
 */
import { useState } from 'react';
import type { TxFee } from '@/chains/wallet/rawData';
import type { CoinType } from '@/coins/coinType.table';
import { FeeErrorStatus, useFeeErrorStatus } from '@/features/feeEditor/FeeErrorText';
import { FeePanel, FeeTotal } from '@/features/feeEditor/FeePanel';
import { GasInput } from '@/features/feeEditor/GasInput';
import { findCoin } from '@/services/coins/coinLookup';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { isDecimalPlacesTooLong, readDecimal } from '@/utils/amounts';
import { FeeSheet } from './FeeSheet';

/** What a typed fee comes to. Undefined while that is unknown. */
type Settle = (typed: string) => { amount: string; dust: string; isTooLow: boolean } | undefined;

interface Props {
  coinType: CoinType;
  fee?: TxFee;
  /** For chains that know their least fee, and add change to it that would be too small. */
  settle?: Settle;
  visible: boolean;
  setVisible: (visible: boolean) => void;
  setFeeInfo: (fee: TxFee) => void;
}

/** For chains whose fee is a single amount. */
export function EditTxFeeModal({ coinType, fee, settle, visible, setVisible, setFeeInfo }: Props) {
  // Without an estimate, the field starts at 0. Applying replaces only the amount, so other fields
  // of the fee, such as a gas limit, are kept.
  const { amount = '0', symbol = '', leastAmount } = fee ?? {};
  const close = () => setVisible(false);
  return (
    <FeeSheet visible={visible} onClose={close}>
      <EditTxFeeView
        coinType={coinType}
        symbol={symbol}
        txFee={amount}
        leastFee={leastAmount}
        settle={settle}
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
  leastFee?: string;
  settle?: Settle;
  onApply: (amount: string) => void;
  onClose: () => void;
}

export function EditTxFeeView({
  coinType,
  symbol,
  txFee,
  leastFee = '0',
  settle,
  onApply,
  onClose,
}: ViewProps) {
  const { t } = useTranslation();
  // The prop is read only on mounting, so a newer estimate doesn't overwrite what is being typed.
  const [fee, setFee] = useState(txFee);
  // The defaults apply both without settle and when it returns undefined: the typed fee is then
  // the total, without dust. With a least fee of 0.00001, 0.000009 is too low. Text that gives no
  // number isn't, so only errorStatus can hold it back.
  const { amount = fee, dust = '0', isTooLow = !!readDecimal(fee)?.lt(leastFee) } = settle?.(fee) ?? {};
  const errorStatus = useFeeErrorStatus(fee);
  // The fee has at most as many decimals as the coin.
  const decimals = findCoin(coinType)?.decimals;
  // Text with too many decimals is dropped whole, not cut, and the field keeps its last value. For
  // an unknown coin, any text is taken.
  const change = (text: string) => {
    if (decimals === undefined || !isDecimalPlacesTooLong(decimals, text)) setFee(text);
  };
  return (
    <FeePanel
      errorStatus={errorStatus}
      errorKey={isTooLow && 'fee_error_tooLow'}
      disabled={isTooLow || errorStatus !== FeeErrorStatus.Idle}
      onApply={() => {
        // Passes on the text as typed, not the settled amount, so a caller whose settle adds dust
        // has to work out the total itself.
        onApply(fee);
        onClose();
      }}
      onClose={onClose}
    >
      <GasInput label={t('evmFee_label_fee')} unit={symbol} text={fee} setText={change} />
      <FeeTotal isInField={amount === fee} fee={amount} symbol={symbol} coinType={coinType} />
      {Number(dust) > 0 && (
        <Text variant="support" color="text3" style={{ paddingHorizontal: space.xs }}>
          {t('btcFee_des_dust', { amount: toShownFee(dust), symbol })}
        </Text>
      )}
    </FeePanel>
  );
}
