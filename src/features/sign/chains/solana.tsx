import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SolanaFee } from '@/chains/solana/solanaRawData';
import { lamportsToMicroLamports, microLamportsToLamports } from '@/chains/solana/solanaUnits';
import { useWallet } from '@/chains/useWallet';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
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
import { delay } from '@/utils/delay';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { useAnswer } from '@/utils/hooks/useTask';
import { FeeSheet } from '../confirmation/fee/FeeSheet';
import type { FeeEditorProps } from './feeEditors';

/** Until somebody has stopped typing. */
const PAUSE_MS = 400;

/** Prices are in micro-lamports for each unit. */
export function useEditSolanaFeeUseCase({
  wallet,
  rawData,
  fee,
  setFeeInfo,
  setVisible,
}: Pick<FeeEditorProps, 'rawData' | 'setFeeInfo' | 'setVisible'> & {
  wallet?: Wallet;
  fee?: Partial<SolanaFee>;
}) {
  const { computeUnitLimit } = fee ?? {};
  return {
    onApplyEdit: (amount: string, computeUnitPrice: string) =>
      setFeeInfo({ ...fee, amount, computeUnitPrice } as SolanaFee),
    onCloseModal: () => setVisible(false),
    /** With the limit that is signed: another one would have another fee. */
    async onEditComputeUnitPrice(computeUnitPrice: string): Promise<string | undefined> {
      const changed = { computeUnitPrice, computeUnitLimit } as RawData['fee'];
      return (await wallet?.estimateTxFee({ ...rawData, fee: changed }))?.amount;
    },
  };
}

/** The network takes first what pays more for each unit of its work. */
export function EditSolanaTxFeeModal(props: FeeEditorProps) {
  const close = () => props.setVisible(false);
  return (
    <FeeSheet visible={props.visible} onClose={close}>
      <EditSolanaTxFeeView {...props} />
    </FeeSheet>
  );
}

/** The network counts in whole micro-lamports. Nothing for what is no price. */
function toMicroLamports(lamports: string): string | undefined {
  const price = readDecimal(lamports);
  if (!price || price.isNegative()) return undefined;
  return new BigNumber(lamportsToMicroLamports(price.toFixed())).toFixed(0, BigNumber.ROUND_DOWN);
}

function EditSolanaTxFeeView(props: FeeEditorProps) {
  const { coinType } = props;
  const { t } = useTranslation();
  const fee = props.fee as Partial<SolanaFee> | undefined;
  const { amount: defaultTxFee = '0', computeUnitPrice: current = '0', symbol = '' } = fee ?? {};
  const wallet = useWallet(coinType);
  const { onApplyEdit, onCloseModal, onEditComputeUnitPrice } = useEditSolanaFeeUseCase({
    ...props,
    fee,
    wallet,
  });
  const [text, setText] = useState(microLamportsToLamports(current));
  const price = toMicroLamports(text);
  const latestPrice = useLatestRef(price);
  const estimate = useAnswer(() => {
    if (price === undefined) return undefined;
    if (price === current) return defaultTxFee;
    const ask = async () => {
      await delay(PAUSE_MS);
      return latestPrice.current === price ? onEditComputeUnitPrice(price) : undefined;
    };
    return ask();
  }, [price]);
  const amount = estimate.data;
  const errorStatus = useFeeErrorStatus(amount ?? defaultTxFee, false);
  const fiat = convertAmountToFiat(amount ?? '0', useExchangeRate(coinType), useFiatRate());
  const fiatSymbol = useFiatSymbol();
  return (
    <SheetPanel title={t('evmFee_title')} onClose={onCloseModal} style={styles.panel}>
      <View style={styles.body}>
        <GasInput label={t('solFee_label_price')} unit="lamports" text={text} setText={setText} />
        <Text variant="support" color="text3">
          {t('solFee_des_price')}
        </Text>
        <View style={styles.total}>
          <Text numeric>
            {amount ?? '–'} {symbol}
          </Text>
          <Text variant="support" color="text3" numeric>
            {amount ? `≈ ${getDisplayFiatAmountText(fiat, fiatSymbol)}` : ' '}
          </Text>
        </View>
        <FeeErrorText feeErrorStatus={errorStatus} />
        {estimate.error && (
          <Text variant="support" color="error" role="alert">
            {t('sendError_cost_title')}
          </Text>
        )}
      </View>
      <ContainedButton
        textKey="evmFee_btn_apply"
        testId="apply_fee"
        disabled={!amount || estimate.loading || errorStatus !== FeeErrorStatus.Idle}
        style={styles.button}
        onClicked={() => {
          if (!amount || price === undefined) return;
          onApplyEdit(amount, price);
          onCloseModal();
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
