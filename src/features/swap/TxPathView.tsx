import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { toShownAddress } from '@/features/history/historyItem';
import { useAddressName } from '@/features/recipient/contactCoins';
import { CoinUtils } from '@/services/coins/coinUtils';
import type { ExchangeQuote } from '@/services/swap/quotes';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { ChainLabel } from '@/ui/names/ChainLabel';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { WholeAddress } from '@/ui/names/WholeAddress';
import { toShownAmount, toShownFee } from '@/ui/numbers/shownAmount';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import type { ExchangeDomainData } from './exchangeDomainData';
import { getLeastText } from './offerTexts';
import { ProviderIcon } from './ProviderIcon';

/** What leaves beside the amount to reach another network. The fee of its own network is known on the confirmation. */
function getBridgeFeeText({ feeInfo, fromCurrency }: ExchangeQuote): string | undefined {
  const fee = feeInfo.crossChainFee;
  if (!Number(fee)) return undefined;
  return `${toShownFee(fee)} ${CoinUtils.safeGetSymbolByCoinType(getMainCoin(fromCurrency.coinType))}`;
}

/** The sender, provider and recipient of a swap. */
export function TxPathView({ order }: { order: ExchangeDomainData }) {
  const { t } = useTranslation();
  const { swapInfo, quote, askedAmount, fromAddresses, toAddress, toAddressSource } = order;
  const { fromCurrency, toCurrency, toAmount, transaction, payinExtraId } = swapInfo;
  const fromAddress = fromAddresses[0]?.address ?? '';
  const fromLabel = useAddressName(fromCurrency.coinType, fromAddress);
  const toLabel = useAddressName(toCurrency.coinType, toAddress);
  const feeText = getBridgeFeeText(quote);
  return (
    <>
      <Step
        titleKey="you_pay"
        content={
          <Amount coinType={fromCurrency.coinType} amount={askedAmount} symbol={fromCurrency.symbol} />
        }
        note={feeText && t('swap_confirm_fee', { amount: feeText })}
        addressKey="swap_confirm_from"
        address={fromAddress}
        label={fromLabel}
      />
      <Step
        titleKey="trade_platform"
        content={
          <>
            <ProviderIcon provider={quote.providerInfo} size={26} />
            <Text variant="heading" numberOfLines={1}>
              {swapInfo.provider}
            </Text>
          </>
        }
        note={payinExtraId && t('swap_confirm_memo', { memo: payinExtraId })}
        addressKey="platform_address"
        address={toShownAddress(fromCurrency.coinType, transaction.to)}
      />
      <Step
        titleKey="launchpadSubscription_label_expectValue"
        content={<Amount coinType={toCurrency.coinType} amount={toAmount} symbol={toCurrency.symbol} />}
        note={t('swap_offer_atLeast', { amount: getLeastText({ ...quote, toAmount }) })}
        addressKey="to_address"
        address={toAddress}
        label={toLabel}
        // An address that was entered by hand is shown in full, so that it can be compared.
        isOpen={!!toAddressSource}
      />
    </>
  );
}

function Amount({ coinType, amount, symbol }: { coinType: CoinType; amount: string; symbol: string }) {
  return (
    <>
      <WalletIcon coinType={coinType} size={26} />
      <Text variant="heading" numeric>{`${toShownAmount(amount)} ${symbol}`}</Text>
      <ChainLabel coinType={coinType} />
    </>
  );
}

interface StepProps {
  titleKey: TextKey;
  content: ReactNode;
  note?: string;
  addressKey: TextKey;
  address: string;
  /** The user's own name for the address. */
  label?: string;
  isOpen?: boolean;
}

function Step({ titleKey, content, note, addressKey, address, label, isOpen = false }: StepProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  const [isWhole, setIsWhole] = useState(isOpen);
  return (
    <View style={styles.card}>
      <Text variant="supportStrong" color="text3">
        {t(titleKey)}
      </Text>
      <View style={styles.row}>{content}</View>
      {!!note && (
        <Text variant="support" color="text2" numeric>
          {note}
        </Text>
      )}
      <Touchable aria-expanded={isWhole} hitSlop={SLOP} onPress={() => setIsWhole(!isWhole)}>
        <View style={styles.address}>
          <Text variant="support" color="text3">
            {t(addressKey)}
          </Text>
          <Text variant="support" color="text2" numberOfLines={isWhole ? undefined : 1} style={styles.fill}>
            {label || (!isWhole && shortenAddress(address))}
          </Text>
          <Icon name={isWhole ? 'chevron-up' : 'chevron-down'} size={16} color="text3" />
        </View>
        {isWhole && (
          <View style={styles.whole}>
            <WholeAddress text={address} />
          </View>
        )}
      </Touchable>
    </View>
  );
}

/** The rows are low, so that a whole order and its button fit on a small phone. */
const SLOP = 4;

const useStyles = makeStyles(({ colors }) => ({
  fill: { flex: 1, minWidth: 0 },
  card: {
    gap: space.xxs,
    paddingHorizontal: space.m,
    paddingTop: space.xs,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  address: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: height.touch - 2 * SLOP },
  whole: { paddingBottom: space.s },
}));
