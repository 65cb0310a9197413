import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getExpectedFee } from '@/chains/ethereum/feeData';
import { FeeAccessibility } from '@/chains/wallet/kinds';
import { getFeeCoinType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SheetPanel } from '@/ui/modal/SheetPanel';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { convertAmountToFiat } from '@/utils/amounts';
import { ChipGroupComponent } from './ChipGroupComponent';
import type { ApiTxFee, AppliedEvmTxFee, EstimatedLevel, EvmTxFeeParams } from './evmFee';
import { FeeErrorStatus, FeeErrorText, useFeeErrorStatus } from './FeeErrorText';
import { getFeeRangeText } from './feeRange';
import { toAppliedFee } from './feeTexts';
import { GasInput } from './GasInput';
import { TabGroupComponent } from './TabGroupComponent';
import { useEvmFeeForm } from './useEvmFeeForm';
import { useExchangeRate } from './useExchangeRate';

enum FeeEditorTab {
  BASIC,
  ADVANCED,
}

interface Props {
  apiTxFeeObj: ApiTxFee;
  coinType: CoinType;
  onClose: () => void;
  txFeeParams: EvmTxFeeParams;
  onApply: (level: EstimatedLevel, fee: AppliedEvmTxFee) => void;
  feeAccessibility: FeeAccessibility;
  isEIP1559: boolean;
  /** Of the coin that pays the fee. */
  symbol: string;
  /** What was chosen when the editor was last open. */
  initialLevel?: EstimatedLevel;
}

/** Changes what a waiting EVM transaction pays. */
export function EvmTxFeeScreen({ coinType, onClose, onApply, symbol, ...options }: Props) {
  const { feeAccessibility, isEIP1559 } = options;
  const { t } = useTranslation();
  const { texts, level, setLevel, isSuggested, wording, isTooLow, editGasLimit, editPrice } =
    useEvmFeeForm(options);
  const offers = (flag: FeeAccessibility) => !!(feeAccessibility & flag);
  const [tab, setTab] = useState(offers(FeeAccessibility.BASED) ? FeeEditorTab.BASIC : FeeEditorTab.ADVANCED);
  const applied = toAppliedFee(texts);
  // A fee may be more than nothing while its price, in whole wei, is not.
  const hasPrice = Number(isEIP1559 ? applied.maxFeePerGas : applied.gasPrice) > 0;
  const feeErrorStatus = useFeeErrorStatus(hasPrice ? texts.fee : '0', isTooLow);

  const onClicked = () => {
    onApply(level, applied);
    onClose();
  };

  return (
    <SheetPanel title={t('evmFee_title')} onClose={onClose} style={styles.panel}>
      {offers(FeeAccessibility.BASED) && offers(FeeAccessibility.ADVANCED) && (
        <TabGroupComponent tabIndex={tab} setTabIndex={setTab} />
      )}
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={styles.body}
        keyboardShouldPersistTaps="handled"
      >
        {offers(FeeAccessibility.THREE_STEPS) && (
          <View style={styles.speed}>
            <ChipGroupComponent
              chipIndex={isSuggested ? level : undefined}
              setChipIndex={setLevel}
              disabled={!isSuggested}
            />
            <Text variant="support" color="text3" style={styles.wording}>
              {wording}
            </Text>
          </View>
        )}
        {tab === FeeEditorTab.BASIC ? (
          <GasInput
            label={t('evmFee_label_fee')}
            unit={symbol}
            text={texts.fee}
            setText={fee => editPrice({ fee })}
          />
        ) : (
          <>
            <GasInput label={t('evmFee_label_gasLimit')} text={texts.gasLimit} setText={editGasLimit} />
            {isEIP1559 ? (
              <>
                <GasInput
                  label={t('evmFee_label_maxFee')}
                  unit="gwei"
                  text={texts.maxFeePerGas}
                  setText={maxFeePerGas => editPrice({ maxFeePerGas })}
                />
                <GasInput
                  label={t('evmFee_label_priorityFee')}
                  unit="gwei"
                  text={texts.maxPriorityFeePerGas}
                  setText={maxPriorityFeePerGas => editPrice({ maxPriorityFeePerGas })}
                />
              </>
            ) : (
              <GasInput
                label={t('evmFee_label_gasPrice')}
                unit="gwei"
                text={texts.gasPrice}
                setText={gasPrice => editPrice({ gasPrice })}
              />
            )}
          </>
        )}
        <FeeTotal
          fee={texts.fee}
          expectedFee={
            isEIP1559
              ? getExpectedFee({
                  amount: texts.fee,
                  gasLimit: applied.gas,
                  maxFeePerGas: applied.maxFeePerGas,
                  maxPriorityFeePerGas: applied.maxPriorityFeePerGas,
                  lastBaseFeePerGas: options.txFeeParams.lastBaseFeePerGas,
                })
              : undefined
          }
          symbol={symbol}
          coinType={getFeeCoinType(coinType)}
        />
      </ScrollView>
      <View style={styles.error}>
        <FeeErrorText feeErrorStatus={feeErrorStatus} />
      </View>
      <ContainedButton
        textKey="evmFee_btn_apply"
        testId="apply_fee"
        disabled={feeErrorStatus === FeeErrorStatus.FeeCannotBeZero || !Number(texts.gasLimit)}
        onClicked={onClicked}
        style={styles.button}
      />
    </SheetPanel>
  );
}

interface FeeTotalProps {
  fee: string;
  expectedFee?: string;
  symbol: string;
  coinType: CoinType;
}

function FeeTotal({ fee, expectedFee, symbol, coinType }: FeeTotalProps) {
  const { t } = useTranslation();
  const usdRate = useExchangeRate(coinType);
  const fiatRate = useFiatRate();
  const toFiat = (amount: string) => convertAmountToFiat(amount, usdRate, fiatRate);
  const fiatSymbol = useFiatSymbol();
  return (
    <View style={styles.total}>
      <Text color="text3">{t('evmFee_label_total')}</Text>
      <View style={styles.amounts}>
        <Text variant="bodyStrong" numeric>
          {toShownAmount(fee)} {symbol}
        </Text>
        <Text variant="support" color="text3" numeric>
          {getFeeRangeText(
            { amount: toFiat(fee), symbol: fiatSymbol },
            expectedFee === undefined ? undefined : toFiat(expectedFee),
          )}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexShrink: 1, paddingBottom: space.m },
  scroll: { flexGrow: 0, flexShrink: 1 },
  body: { gap: space.m, paddingHorizontal: edge.card, paddingTop: space.m, paddingBottom: space.xxs },
  speed: { gap: space.xs },
  wording: { textAlign: 'center', minHeight: 18 },
  total: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: space.xs },
  amounts: { alignItems: 'flex-end' },
  error: { paddingHorizontal: edge.text, paddingBottom: space.s },
  button: { marginHorizontal: edge.card },
});
