/*
 * Shows the fee editor of an EVM transaction and decides which fields, errors and buttons it
 * offers. `useEvmFeeForm` holds the texts being edited, in gas units, gwei and ether. Each render
 * converts them with `toAppliedFee`, and the checks, the expected fee and the apply button use
 * that result. Edits go back through `editGasLimit`, `editPrice` and `setLevel`, so the screen
 * itself stores just the open tab.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getExpectedFee } from '@/chains/ethereum/feeData';
import { FeeAccessibility } from '@/chains/wallet/kinds';
import { getFeeCoinType, isCustomEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { FeeErrorStatus, useFeeErrorStatus } from '@/features/feeEditor/FeeErrorText';
import { FeePanel, FeeTotal } from '@/features/feeEditor/FeePanel';
import { GasInput } from '@/features/feeEditor/GasInput';
import type { ApiTxFee } from '@/services/fees/ethereumFees';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { ChipGroupComponent } from './ChipGroupComponent';
import { toWholeGas } from './conversions';
import type { AppliedEvmTxFee, EstimatedLevel, EvmTxFeeParams } from './evmFee';
import { toAppliedFee } from './feeTexts';
import { TabGroupComponent } from './TabGroupComponent';
import { useEvmFeeForm } from './useEvmFeeForm';

/**
 * The values double as indexes into the titles of `TabGroupComponent`, so the order must be the
 * same in both.
 */
enum FeeEditorTab {
  BASIC,
  ADVANCED,
}

interface Props {
  apiTxFeeObj: ApiTxFee;
  coinType: CoinType;
  onClose: () => void;
  txFeeParams: EvmTxFeeParams;
  /** The gas limit of the estimate. */
  estimatedGas: string;
  onApply: (level: EstimatedLevel, fee: AppliedEvmTxFee) => void;
  /**
   * Bit flags that decide whether the speed chips and the tabs are shown, and which tab opens
   * first.
   */
  feeAccessibility: FeeAccessibility;
  /**
   * True edits the max fee and the priority fee, false a single gas price. The checks for a zero
   * price follow the same choice.
   */
  isEIP1559: boolean;
  /** The symbol of the coin that pays the fee. */
  symbol: string;
  /** The speed that was selected last time. */
  initialLevel?: EstimatedLevel;
}

/** Edits the fee of an EVM transaction before it is signed. */
export function EvmTxFeeScreen({ coinType, onClose, onApply, symbol, estimatedGas, ...options }: Props) {
  const { feeAccessibility, isEIP1559 } = options;
  const { t } = useTranslation();
  const { texts, level, setLevel, isSuggested, wording, isTooLow, editGasLimit, editPrice } =
    useEvmFeeForm(options);
  // True if the value shares at least one bit with the flag.
  const offers = (flag: FeeAccessibility) => !!(feeAccessibility & flag);
  // The flags count for the first render only. A later change of `feeAccessibility` doesn't move
  // the user to another tab.
  const [tab, setTab] = useState(offers(FeeAccessibility.BASED) ? FeeEditorTab.BASIC : FeeEditorTab.ADVANCED);
  const applied = toAppliedFee(texts);
  // A small fee can round down to a gas price of zero wei.
  const priceOf = (fee: Partial<EvmTxFeeParams>) => Number(isEIP1559 ? fee.maxFeePerGas : fee.gasPrice);
  // A missing price becomes NaN, which isn't above zero, so it counts as no price.
  const hasPrice = priceOf(applied) > 0;
  // The check gets "0" when the price rounds down to nothing, even if the fee text is positive.
  // With 21000 gas, a fee of 0.000000000000001 ether gives 0 wei per unit and is treated as a zero
  // fee.
  const priceError = useFeeErrorStatus(hasPrice ? texts.fee : '0', isTooLow);
  // Some networks that people add are free.
  const isFree = isCustomEvm(coinType) && !priceOf(options.txFeeParams);
  // The exception needs a custom network, a transaction that came without a price, and a price
  // that is still zero. Once the user enters a positive price, the usual check applies again.
  const feeErrorStatus = isFree && !hasPrice ? FeeErrorStatus.Idle : priceError;

  // The parent receives the fee before it is asked to close the editor.
  const onClicked = () => {
    onApply(level, applied);
    onClose();
  };

  // A gas limit below the estimate shows an error text but leaves the button enabled; a limit of
  // zero or a forbidden zero fee disables it. The gas limit is made whole on blur because doing so
  // on each key would remove a decimal point as soon as it was typed. `getExpectedFee` gets the
  // two caps only for EIP-1559, so a legacy transaction is judged by its gas price.
  return (
    <FeePanel
      head={
        offers(FeeAccessibility.BASED) &&
        offers(FeeAccessibility.ADVANCED) && <TabGroupComponent tabIndex={tab} setTabIndex={setTab} />
      }
      errorStatus={feeErrorStatus}
      errorKey={Number(applied.gas) < Number(estimatedGas) && 'evmFee_error_gas'}
      disabled={feeErrorStatus === FeeErrorStatus.FeeCannotBeZero || !Number(applied.gas)}
      onApply={onClicked}
      onClose={onClose}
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
          <GasInput
            label={t('evmFee_label_gasLimit')}
            text={texts.gasLimit}
            setText={editGasLimit}
            onBlur={() => editGasLimit(toWholeGas(texts.gasLimit))}
          />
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
        isInField={tab === FeeEditorTab.BASIC}
        labelKey="evmFee_label_total"
        fee={texts.fee}
        expectedFee={getExpectedFee({
          amount: texts.fee,
          gasLimit: applied.gas,
          neededGas: options.txFeeParams.neededGas,
          lastBaseFeePerGas: options.txFeeParams.lastBaseFeePerGas,
          gasPrice: applied.gasPrice,
          ...(isEIP1559 && {
            maxFeePerGas: applied.maxFeePerGas,
            maxPriorityFeePerGas: applied.maxPriorityFeePerGas,
          }),
        })}
        symbol={symbol}
        coinType={getFeeCoinType(coinType)}
      />
    </FeePanel>
  );
}

/**
 * The minimum height keeps room for the wording, so the fields below don't jump if it is empty.
 */
const styles = StyleSheet.create({
  speed: { gap: space.xs },
  wording: { textAlign: 'center', minHeight: 18 },
});
