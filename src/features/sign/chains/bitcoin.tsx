/*
 * Lets the user edit the fee rate of coins that spend earlier outputs. A typed rate makes the hook
 * choose the outputs again, and the form shows the fee of that choice. Applying hands over the
 * fee, rate and outputs of one and the same choice. The hook keeps its last choice when a rate
 * can't be used, so the form also checks the typed text itself before it can be applied.
 */
import { useEffect, useState } from 'react';
import type { BtcFee, BtcRawData } from '@/chains/bitcoin/btcRawData';
import { type Choice, chooseOutputs } from '@/chains/bitcoin/chooseOutputs';
import { getLeastFeeRate } from '@/chains/bitcoin/utxoCoins';
import { getMainCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { btcToSatoshi, satoshiToBtc } from '@/coins/dust';
import { FeeErrorStatus, useFeeErrorStatus } from '@/features/feeEditor/FeeErrorText';
import { FeePanel, FeeTotal } from '@/features/feeEditor/FeePanel';
import { GasInput } from '@/features/feeEditor/GasInput';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { FeeSheet } from '../confirmation/fee/FeeSheet';
import type { FeeEditorProps } from './feeEditors';

/** The rate is per virtual byte, in the smallest unit. Networks only accept whole numbers. */
export function useCalculatingFeeEffect({
  coinType,
  rawData,
  utxos,
  editingFeeRate,
}: {
  coinType: CoinType;
  rawData: BtcRawData;
  utxos?: BtcFee['utxos'];
  editingFeeRate: string;
}): Choice | undefined {
  const [choice, setChoice] = useState<Choice>();
  // The dependencies are compared by identity, so callers should pass the same rawData and utxos
  // objects between renders. New objects each time would choose again after every render, and each
  // choice sets state.
  useEffect(() => {
    // A fraction is cut off, so 12.9 counts as 12, the same number that the note below the field
    // names.
    const rate = readDecimal(editingFeeRate)?.integerValue(BigNumber.ROUND_DOWN);
    // Unreadable or negative text, or a missing amount or outputs, leaves the last choice in
    // place. A rate of 0 passes, since the number is an object and therefore truthy.
    if (!rate || rate.isNegative() || !rawData.amount || !utxos) return;
    try {
      // The rate is handed over in whole coins: 12 becomes 0.00000012. Calling toFixed keeps such
      // small numbers free of an exponent.
      setChoice(chooseOutputs(coinType, rawData, utxos, satoshiToBtc(rate).toFixed()));
    } catch (error) {
      console.error('useCalculatingFeeEffect >>>', error);
    }
  }, [coinType, rawData, utxos, editingFeeRate]);
  return choice;
}

/** For chains whose fee depends on a rate and the spent outputs. */
export function EditBtcTxFeeView({ visible, setVisible, ...props }: FeeEditorProps) {
  const close = () => setVisible(false);
  return (
    <FeeSheet visible={visible} onClose={close}>
      <BtcFeeForm {...props} onClose={close} />
    </FeeSheet>
  );
}

/** Where Bitcoin's own unit isn't used. */
const RATE_UNITS: Readonly<Record<CoinType, string>> = {
  [CoinType.BCH]: 'sat/B',
  [CoinType.DOGE]: 'koinu/B',
};

function BtcFeeForm({
  coinType,
  rawData,
  fee,
  setFeeInfo,
  onClose,
}: Omit<FeeEditorProps, 'visible' | 'setVisible'> & { onClose: () => void }) {
  const { t } = useTranslation();
  const {
    symbol = '',
    utxos,
    feeRate: current,
    amount: currentAmount = '0',
  } = (fee ?? {}) as Partial<BtcFee>;
  // “Speed up” adds to what was paid for each byte, which is hardly ever a whole number.
  const [rate, setRate] = useState(btcToSatoshi(current).toFixed(0, BigNumber.ROUND_CEIL));
  const choice = useCalculatingFeeEffect({ coinType, rawData, utxos, editingFeeRate: rate });
  const amount = choice?.amount ?? currentAmount;
  const errorStatus = useFeeErrorStatus(rate);
  // Unreadable text isn't called too low here; it is left to the error status.
  const isTooLow = !!readDecimal(rate)?.lt(getLeastFeeRate(coinType));
  // Until the first choice is made, the funds count as enough, so that no error appears too early.
  // The button is stricter and stays disabled without a choice.
  const isEnough = choice?.isEnough ?? true;
  return (
    <FeePanel
      errorStatus={errorStatus}
      errorKey={isTooLow ? 'fee_error_tooLow' : !isEnough && 'sendError_amountAndFee_title'}
      disabled={isTooLow || !choice?.isEnough || errorStatus !== FeeErrorStatus.Idle}
      onApply={() => {
        if (!choice) return;
        const { feeRate, selectedUtxos } = choice;
        // The rate comes from the choice and not from the text, so it belongs to these outputs and
        // this fee. The other parts of the earlier fee are kept.
        setFeeInfo({ ...fee, symbol, amount, feeRate, selectedUtxos } as BtcFee);
        onClose();
      }}
      onClose={onClose}
    >
      <GasInput
        label={t('btcFee_label_rate')}
        unit={RATE_UNITS[getMainCoin(coinType)] ?? 'sat/vB'}
        text={rate}
        setText={setRate}
      />
      {readDecimal(rate)?.isInteger() === false && (
        <Text variant="support" color="text3" style={{ paddingHorizontal: space.xs }}>
          {t('btcFee_des_whole', { rate: Math.floor(Number(rate)) })}
        </Text>
      )}
      <FeeTotal fee={amount} symbol={symbol} coinType={coinType} />
      {isEnough && Number(choice?.dust) > 0 && (
        <Text variant="support" color="text3" style={{ paddingHorizontal: space.xs }}>
          {t('btcFee_des_dust', { amount: toShownFee(choice?.dust), symbol })}
        </Text>
      )}
    </FeePanel>
  );
}
