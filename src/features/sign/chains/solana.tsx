/*
 * Edits the price that a Solana transaction pays per compute unit. The user types lamports, which
 * become whole micro-lamports, and after a pause the wallet is asked for the fee at that price.
 * Applying passes on the fee and the price together, so it has to wait for the estimate. The limit
 * of compute units is taken over from the current fee, both for the estimate and for the result.
 */
import { useState } from 'react';
import type { SolanaFee } from '@/chains/solana/solanaRawData';
import { lamportsToMicroLamports, microLamportsToLamports } from '@/chains/solana/solanaUnits';
import type { RawData } from '@/chains/wallet/rawData';
import { FeeErrorStatus, useFeeErrorStatus } from '@/features/feeEditor/FeeErrorText';
import { FeePanel, FeeTotal } from '@/features/feeEditor/FeePanel';
import { GasInput } from '@/features/feeEditor/GasInput';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { delay } from '@/utils/delay';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { FeeSheet } from '../confirmation/fee/FeeSheet';
import type { FeeEditorProps } from './feeEditors';

/** The delay after the last keystroke. */
const PAUSE_MS = 400;

/** Prices are in micro-lamports per compute unit. */
export function useEditSolanaFeeUseCase({
  wallet,
  rawData,
  fee,
  setFeeInfo,
  setVisible,
}: Pick<FeeEditorProps, 'wallet' | 'rawData' | 'setFeeInfo' | 'setVisible'> & {
  fee?: Partial<SolanaFee>;
}) {
  const { computeUnitLimit } = fee ?? {};
  return {
    // The earlier fee is spread first, so its limit and symbol stay while the amount and price are
    // replaced.
    onApplyEdit: (amount: string, computeUnitPrice: string) =>
      setFeeInfo({ ...fee, amount, computeUnitPrice } as SolanaFee),
    onCloseModal: () => setVisible(false),
    /** Uses the limit that will be signed, because the fee depends on it. */
    async onEditComputeUnitPrice(computeUnitPrice: string): Promise<string | undefined> {
      // The earlier amount is left out, since it is what the estimate has to find.
      const changed = { computeUnitPrice, computeUnitLimit } as RawData['fee'];
      return (await wallet.estimateTxFee({ ...rawData, fee: changed })).amount;
    },
  };
}

/** The network prefers transactions that pay more per compute unit. */
export function EditSolanaTxFeeModal(props: FeeEditorProps) {
  const close = () => props.setVisible(false);
  return (
    <FeeSheet visible={props.visible} onClose={close}>
      <EditSolanaTxFeeView {...props} />
    </FeeSheet>
  );
}

/** Rounded to whole micro-lamports. Undefined if the text isn't a valid price. */
function toMicroLamports(lamports: string): string | undefined {
  const price = readDecimal(lamports);
  if (!price || price.isNegative()) return undefined;
  // One lamport is 1,000,000 micro-lamports, so 0.0000015 becomes 1.5 and is cut to 1.
  return new BigNumber(lamportsToMicroLamports(price.toFixed())).toFixed(0, BigNumber.ROUND_DOWN);
}

function EditSolanaTxFeeView(props: FeeEditorProps) {
  const { coinType } = props;
  const { t } = useTranslation();
  const fee = props.fee as Partial<SolanaFee> | undefined;
  const { amount: defaultTxFee = '0', computeUnitPrice: current = '0', symbol = '' } = fee ?? {};
  const { onApplyEdit, onCloseModal, onEditComputeUnitPrice } = useEditSolanaFeeUseCase({
    ...props,
    fee,
  });
  const [text, setText] = useState(microLamportsToLamports(current));
  const price = toMicroLamports(text);
  // The function below keeps the price of its own render. The ref lets it see, after the pause,
  // whether a newer price has been typed.
  const latestPrice = useLatestRef(price);
  const estimate = useAnswer(() => {
    // Without a valid price there is no amount, which disables the button.
    if (price === undefined) return undefined;
    // The fee for the current price is known, so opening the editor asks nothing. A price of 5000
    // is shown as 0.005 lamports and is read back as 5000.
    if (price === current) return defaultTxFee;
    const ask = async () => {
      await delay(PAUSE_MS);
      // If the price changed during the pause, this call ends without asking the wallet, so quick
      // typing leads to one estimate and not to one for each key.
      return latestPrice.current === price ? onEditComputeUnitPrice(price) : undefined;
    };
    return ask();
  }, [price]);
  const amount = estimate.data;
  // While no estimate is there, the current fee is checked instead, so that waiting doesn't count
  // as a wrong amount.
  const errorStatus = useFeeErrorStatus(amount ?? defaultTxFee);
  return (
    <FeePanel
      errorStatus={errorStatus}
      errorKey={estimate.error && 'sendError_cost_title'}
      disabled={!amount || estimate.loading || errorStatus !== FeeErrorStatus.Idle}
      onApply={() => {
        // The same conditions that disable the button, repeated so that both values are known to
        // be strings below.
        if (!amount || price === undefined) return;
        onApplyEdit(amount, price);
        onCloseModal();
      }}
      onClose={onCloseModal}
    >
      <GasInput label={t('solFee_label_price')} unit="lamports" text={text} setText={setText} />
      <Text variant="support" color="text3" style={{ paddingHorizontal: space.xs }}>
        {t('solFee_des_price')}
      </Text>
      <FeeTotal fee={amount} symbol={symbol} coinType={coinType} />
    </FeePanel>
  );
}
