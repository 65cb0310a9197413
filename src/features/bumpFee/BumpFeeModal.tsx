/*
 * Loads a pending payment on request and lets the user confirm a replacement with a higher fee.
 * The parent calls the function placed in showModalRef; loading then ends in data, which mounts
 * Replacement, or in an error for the dialog. Replacement keeps the chosen fee and derives amount,
 * fee and fault from it on each render. Confirming clears the loaded data and hands the raw data
 * to the parent, so nothing is signed here.
 */
import { type RefObject, useLayoutEffect, useState } from 'react';
import type { BtcFee } from '@/chains/bitcoin/btcRawData';
import { settleReplacement, toReplacement } from '@/chains/bitcoin/bumpFee';
import { useWalletSafely } from '@/chains/useWallet';
import { AssetChangeType, TokenType } from '@/chains/wallet/assetChange';
import { FeeAccessibility } from '@/chains/wallet/kinds';
import type { RawData, TxFee } from '@/chains/wallet/rawData';
import { btcToSatoshi } from '@/coins/dust';
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import { useExchangeRate } from '@/features/feeEditor/useExchangeRate';
import { EditTxFeeContainer } from '@/features/sign/confirmation/fee/EditTxFeeContainer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { convertAmountToFiat } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { BumpFeeErrorDialog } from './BumpFeeErrorDialog';
import { BumpFeeModalView } from './BumpFeeModalView';
import { type Bump, useBumpFeeUseCase } from './useBumpFeeUseCase';

interface Props {
  /** A pending Bitcoin payment. */
  historyEntity: HistoryEntity;
  /** Receives the function that opens the modal. It resolves once the data has loaded. */
  showModalRef: RefObject<(() => Promise<unknown>) | undefined>;
  /** Receives the replacement, ready to confirm and sign. */
  setRawData: (rawData: RawData) => void;
}

/** Replaces a pending payment by one with a higher fee. */
export function BumpFeeModal({ historyEntity, showModalRef, setRawData }: Props) {
  const { data, error, fetch, reset } = useBumpFeeUseCase();
  // Has no dependency list on purpose: after each render the ref calls the current fetch with the
  // current history entry.
  useLayoutEffect(() => {
    showModalRef.current = () => fetch(historyEntity);
  });
  return (
    <>
      {data && (
        <Replacement
          data={data}
          coinType={historyEntity.coinType}
          onClose={reset}
          onConfirm={rawData => {
            // The loaded data is cleared first, so that this sheet is on its way out when the
            // parent receives the replacement.
            reset();
            setRawData(rawData);
          }}
        />
      )}
      <BumpFeeErrorDialog error={error} />
    </>
  );
}

interface ReplacementProps extends Pick<HistoryEntity, 'coinType'> {
  data: Bump;
  onClose: () => void;
  onConfirm: (rawData: RawData) => void;
}

function Replacement({ data, coinType, onClose, onConfirm }: ReplacementProps) {
  const { t } = useTranslation();
  // Without a wallet the sheet still works with the proposed fee, but the fee can't be edited.
  const wallet = useWalletSafely(coinType);
  const [isEditing, setIsEditing] = useState(false);
  // The fee is in coins and the rate in satoshi. The proposal is only taken at mounting; clearing
  // the data unmounts this component, so the next payment starts from its own proposal.
  const [chosen, setChosen] = useState({ fee: data.higherFee, feeRate: data.higherFeeRate });
  // Calculated from the original amount each time, so that lowering the fee again restores it.
  const { amount, fee, fault } = settleReplacement(coinType, data, chosen.fee);
  const { txId, sender, recipient, currentAmount, lowestFee } = data;
  const people = { txId, index: sender.index, sender: sender.address, recipient };
  const toRawData = (sent: string) =>
    toReplacement(coinType, data, { ...people, amount: sent, fee, feeRate: chosen.feeRate });
  const [usdRate, fiatRate, fiatSymbol] = [useExchangeRate(coinType), useFiatRate(), useFiatSymbol()];
  // While the exchange rate is missing this gives undefined, and no fiat value is passed on,
  // rather than a zero.
  const inFiat = (value: string, round?: boolean) =>
    usdRate
      ? { amount: convertAmountToFiat(value, usdRate, fiatRate, round) ?? '', symbol: fiatSymbol }
      : undefined;

  // Takes the editor's result. A missing amount or rate throws instead of leaving a half-updated
  // choice.
  function applyFee({ amount: feeAmount, feeRate }: Partial<BtcFee>) {
    if (!feeAmount) throw new Error('BumpFeeEditTxFeeContainer >>> feeAmount not found.');
    if (!feeRate) throw new Error('BumpFeeEditTxFeeContainer >>> feeRate not found.');
    // The editor gives the rate in coins, which is converted to match higherFeeRate: 0.0000003
    // becomes 30.
    const rate = btcToSatoshi(feeRate);
    // The editor doesn't know that the replacement may be some bytes longer, and proposes a few satoshi less.
    const isEnough = rate.gte(new BigNumber(data.higherFeeRate).integerValue(BigNumber.ROUND_DOWN));
    // If the proposed rate is 30.4, its whole part is 30. A chosen 30 is enough, and a fee
    // slightly under lowestFee is lifted to it. A chosen 29 keeps its fee, so that
    // settleReplacement can report it as too low.
    setChosen({
      fee: isEnough ? BigNumber.max(feeAmount, lowestFee).toFixed() : feeAmount,
      feeRate: rate.toFixed(),
    });
  }

  // A fault comes first and names the lowest fee. Otherwise the text depends on whether the
  // recipient's amount had to change. The amounts are compared as strings, so both must be written
  // alike: 0.3 and 0.30 would count as different.
  const message = () => {
    if (fault) return t(`bumpFee_des_${fault}`, { amount: lowestFee });
    return t(amount === currentAmount ? 'bumpFee_des_replaces' : 'bumpFee_des_less');
  };
  // Created once, so the editor gets the same object on every render. It uses the original amount,
  // not one already reduced for a higher fee.
  const [edited] = useState(() => toRawData(currentAmount));
  return (
    <>
      <BumpFeeModalView
        visible
        onClose={onClose}
        onConfirm={() => onConfirm(toRawData(amount))}
        uiAssetChanges={[
          {
            coinType,
            tokenType: TokenType.Coin,
            amountInfo: { amount, symbol: 'BTC' },
            fiatAmountInfo: inFiat(amount),
            transactionType: AssetChangeType.Send,
          },
        ]}
        uiFeeInfo={{
          coinType,
          amountInfo: { amount: fee, symbol: 'BTC' },
          fiatAmountInfo: inFiat(fee, false),
          isEnabledEditFee: !!wallet,
          onPressEditFee: () => setIsEditing(true),
          shouldDisplayFee: true,
        }}
        bumpFeeMessage={message()}
        rightButtonDisable={!!fault}
      />
      {wallet && (
        <EditTxFeeContainer
          wallet={wallet}
          coinType={coinType}
          feeAccessibility={FeeAccessibility.BASED}
          visible={isEditing}
          setVisible={setIsEditing}
          fee={toRawData(currentAmount).fee as TxFee}
          rawData={edited}
          setFeeInfo={applyFee}
        />
      )}
    </>
  );
}
