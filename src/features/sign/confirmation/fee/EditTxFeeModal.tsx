import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TxFee } from '@/chains/wallet/rawData';
import type { CoinType } from '@/coins/coinType.table';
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
import { convertAmountToFiat } from '@/utils/amounts';
import { FeeSheet } from './FeeSheet';

interface Props {
  coinType: CoinType;
  fee?: TxFee;
  visible: boolean;
  setVisible: (visible: boolean) => void;
  setFeeInfo: (fee: TxFee) => void;
}

/** For chains whose fee is one amount. */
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
  const feeErrorStatus = useFeeErrorStatus(fee, false);
  const fiat = convertAmountToFiat(fee, useExchangeRate(coinType), useFiatRate());
  const fiatSymbol = useFiatSymbol();
  return (
    <SheetPanel title={t('evmFee_title')} onClose={onClose} style={styles.panel}>
      <View style={styles.body}>
        <GasInput label={t('evmFee_label_fee')} unit={symbol} text={fee} setText={setFee} />
        <Text variant="support" color="text3" numeric>
          ≈ {getDisplayFiatAmountText(fiat, fiatSymbol)}
        </Text>
        <FeeErrorText feeErrorStatus={feeErrorStatus} />
      </View>
      <ContainedButton
        textKey="evmFee_btn_apply"
        testId="apply_fee"
        disabled={feeErrorStatus !== FeeErrorStatus.Idle}
        style={styles.button}
        onClicked={() => {
          onApply(fee);
          onClose();
        }}
      />
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  panel: { paddingBottom: space.m },
  body: { gap: space.s, padding: edge.card },
  button: { marginHorizontal: edge.card },
});
