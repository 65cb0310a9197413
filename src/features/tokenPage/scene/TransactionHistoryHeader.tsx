/*
 * Heads the transaction list with a title, a loading indicator, two buttons and, where needed, an
 * explanation. The list tells it whether the history is empty, has failed or is loading, and the
 * token page context supplies the wallet and the alert for a missing explorer. One line of text is
 * chosen from these states, and a hint about missing coins may follow it. Opening the explorer
 * either hands over a web address, shows the alert or reports an error.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { AddressEntity } from '@/coins/addressEntity';
import { isCustomEvm, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { MissingCoinsHint } from '@/features/addCoins/MissingCoinsHint';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { openExternalUrl } from '@/platform/links';
import { CoinUtils } from '@/services/coins/coinUtils';
import { listsOnlySent } from '@/services/history/settlePending';
import { IconButton } from '@/ui/button/IconButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { useTokenPageContext } from '../tokenPageContext';

/**
 * isEmpty has three states, and undefined must not be treated as false: false still allows the
 * hint about missing coins, undefined doesn't.
 */
interface Props {
  coinType: CoinType;
  addressEntity: AddressEntity;
  /** Undefined until it is known. */
  isEmpty: boolean | undefined;
  hasFailed: boolean;
  isLoading: boolean;
  onPressRefresh: () => void;
}

/** The heading of an address's history, with buttons for refreshing it and for opening the explorer. */
export function TransactionHistoryHeaderContainer({
  coinType,
  addressEntity: { address },
  isEmpty,
  hasFailed,
  isLoading,
  onPressRefresh,
}: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { wallet, showCustomEvmExplorerAlert } = useTokenPageContext();
  // Both failures in openExplorer are reported under the same domain and caller, so only the text
  // tells them apart.
  const report = (text: string) =>
    SentryWrapper.reportError(new Error(text), { domain: SentryDomain.AppCore, caller: 'openExplorerUrl' });

  const openExplorer = async () => {
    const explorer = CoinUtils.getExploreAddressUrlByCoinType(coinType);
    // A built-in coin without an explorer is an error in the app's own data, so it is reported and
    // the user sees no alert. A custom network without one goes on to the alert below, which leads
    // to the network settings.
    if (!explorer && !isCustomEvm(coinType)) {
      const text = `TransactionHistoryHeaderContainer: missing explorerAddressUrl for non-custom coinType=${coinType}`;
      console.error(text);
      report(text);
      return;
    }
    // Custom networks may come from untrusted sources, so only web addresses are opened.
    try {
      // The address is appended as it is, so the explorer's URL has to end where the address
      // belongs. With no explorer, openExternalUrl isn't called and the result is false.
      const isOpened = !!explorer && (await openExternalUrl(explorer + address));
      if (!isOpened) showCustomEvmExplorerAlert();
    } catch (error) {
      // The console line holds the whole URL with the address; the text passed to `report` leaves
      // both out.
      console.error(
        `TransactionHistoryHeaderContainer: Failed to open URL for coinType=${coinType} url=${explorer + address} error: ${error}`,
      );
      report('TransactionHistoryHeaderContainer: Failed to open URL');
    }
  };

  // A card without a stored value counts as not new, so its owner is told that coins may be at
  // other addresses.
  const isNewSeed = !!AddressSearches.read(wallet.cardId).isNewSeed;
  /** Other wallets keep some coins of the same phrase at other addresses. */
  const mayBeElsewhere = !isToken(coinType) && !isNewSeed;

  // The first match wins: a failure hides the other texts, and a coin whose list holds only what
  // was sent is never called empty. For an empty history, a coin of its own on a phrase that isn't
  // new gets the "not here" text, while a token gets the plain one. If isEmpty is false or
  // undefined, the key is falsy and no text is drawn.
  const textKey = hasFailed
    ? 'tokenPage_des_historyFailed'
    : listsOnlySent(coinType)
      ? 'history_des_onlySent'
      : isEmpty && (mayBeElsewhere ? 'tokenPage_des_noHistoryHere' : 'tokenPage_des_noHistory');

  // The hint about missing coins is drawn for empty and filled histories alike, as long as the
  // state is known, loading hasn't failed and the list isn't limited to sent payments.
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <Text variant="heading" role="heading" style={styles.title}>
          {t('tokenPage_title_history')}
        </Text>
        {isLoading && <ActivityIndicator size="small" color={colors.text3} aria-label={t('cmm_loading')} />}
        <IconButton
          icon="refresh-cw"
          color="text2"
          label={t('wallet_btn_refresh')}
          onPress={onPressRefresh}
        />
        <IconButton
          icon="external-link"
          color="text2"
          label={t('tokenPage_btn_explorer')}
          onPress={() => void openExplorer()}
        />
      </View>
      {textKey && (
        <Text variant="support" color="text3" style={styles.text}>
          {t(textKey)}
        </Text>
      )}
      {isEmpty !== undefined && !hasFailed && !listsOnlySent(coinType) && (
        <View style={styles.text}>
          <MissingCoinsHint wallet={wallet} isEmpty={isEmpty} isNewSeed={isNewSeed} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { paddingStart: space.m, paddingEnd: space.xxs, paddingTop: space.xs, paddingBottom: space.xs },
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  // As far from the edge as the title.
  text: { marginEnd: space.m - space.xxs },
});
