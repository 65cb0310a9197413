import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BtcFee, BtcRawData } from '@/chains/bitcoin/btcRawData';
import { type Choice, chooseOutputs } from '@/chains/bitcoin/chooseOutputs';
import type { CoinType } from '@/coins/coinType.table';
import { btcToSatoshi, satoshiToBtc } from '@/coins/dust';
import { FeeErrorStatus, FeeErrorText, useFeeErrorStatus } from '@/features/evmTxFee/FeeErrorText';
import { GasInput } from '@/features/evmTxFee/GasInput';
import { useExchangeRate } from '@/features/evmTxFee/useExchangeRate';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SheetPanel } from '@/ui/modal/SheetPanel';
import { getDisplayFiatAmountText } from '@/ui/numbers/localNumbers';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { convertAmountToFiat, readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { FeeSheet } from '../confirmation/fee/FeeSheet';
import type { FeeEditorProps } from './feeEditors';

/** The rate is for each virtual byte, in the smallest unit and as it is typed: networks count in whole ones. */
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
  useEffect(() => {
    const rate = readDecimal(editingFeeRate)?.integerValue(BigNumber.ROUND_DOWN);
    if (!rate || rate.isNegative() || !rawData.amount || !utxos) return;
    try {
      const request = { ...rawData, isMax: false };
      setChoice(chooseOutputs(coinType, request, utxos, satoshiToBtc(rate).toFixed()));
    } catch (error) {
      console.error('useCalculatingFeeEffect >>>', error);
    }
  }, [coinType, rawData, utxos, editingFeeRate]);
  return choice;
}

/** For chains whose fee follows from a rate and from what is spent. */
export function EditBtcTxFeeView({ visible, setVisible, ...props }: FeeEditorProps) {
  const close = () => setVisible(false);
  return (
    <FeeSheet visible={visible} onClose={close}>
      <BtcFeeForm {...props} onClose={close} />
    </FeeSheet>
  );
}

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
  const [rate, setRate] = useState(btcToSatoshi(current).toFixed());
  const choice = useCalculatingFeeEffect({ coinType, rawData, utxos, editingFeeRate: rate });
  const amount = choice?.amount ?? currentAmount;
  const errorStatus = useFeeErrorStatus(rate, (readDecimal(rate)?.lt(1) ?? false) && Number(rate) > 0);
  const fiat = convertAmountToFiat(amount, useExchangeRate(coinType), useFiatRate());
  const fiatSymbol = useFiatSymbol();
  const isEnough = choice?.isEnough ?? true;
  return (
    <SheetPanel title={t('evmFee_title')} onClose={onClose} style={styles.panel}>
      <View style={styles.body}>
        <GasInput label={t('btcFee_label_rate')} unit="sat/vB" text={rate} setText={setRate} />
        <View style={styles.total}>
          <Text numeric>
            {amount} {symbol}
          </Text>
          <Text variant="support" color="text3" numeric>
            ≈ {getDisplayFiatAmountText(fiat, fiatSymbol)}
          </Text>
        </View>
        {isEnough && Number(choice?.dust) > 0 && (
          <Text variant="support" color="text3">
            {t('btcFee_des_dust', { amount: choice?.dust, symbol })}
          </Text>
        )}
        <FeeErrorText feeErrorStatus={errorStatus} />
        {!isEnough && (
          <Text variant="support" color="error" role="alert">
            {t('sendError_amountAndFee_title')}
          </Text>
        )}
      </View>
      <ContainedButton
        textKey="evmFee_btn_apply"
        testId="apply_fee"
        disabled={!choice?.isEnough || errorStatus !== FeeErrorStatus.Idle}
        style={styles.button}
        onClicked={() => {
          if (!choice) return;
          const { feeRate, selectedUtxos } = choice;
          setFeeInfo({ ...fee, symbol, amount, feeRate, selectedUtxos } as BtcFee);
          onClose();
        }}
      />
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  panel: { paddingBottom: space.m },
  body: { gap: space.s, padding: edge.card },
  total: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'baseline' },
  button: { marginHorizontal: edge.card },
});
