/*
 * Shows one virtual account from the store. The account's status, the customer's check status and
 * the currency together decide whether the bank details appear or a warning replaces them. The
 * payout address stays visible in both cases, with the name of the wallet that owns it if this
 * phone has one. Editing is offered only while the bank details are shown.
 */
import { setStringAsync } from 'expo-clipboard';
import { View } from 'react-native';
import { BRIDGE_CHAIN_VS_COIN_TYPE_MAP, BridgeFiatCurrency } from '@/coins/bankRamp.table';
import { useOnboardedCards } from '@/database/cards/cardHooks';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { LostWalletNotice } from '@/features/recipient/address/LostWalletNotice';
import { BridgeXyzAccountStatus } from '@/services/bankRamp/virtualAccounts';
import { ViewedEventName } from '@/services/tracking/eventNames.table';
import { findAddressOwner } from '@/services/wallets/addressOwner';
import { useCustomerProfile, useVirtualAccounts } from '@/state/bridgeXyz';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { IconButton } from '@/ui/button/IconButton';
import { CoinUiUtils } from '@/ui/coinIcon/CoinUiUtils';
import { DetailRows } from '@/ui/detail/DetailRows';
import { FormPage } from '@/ui/form/FormPage';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { LoadingRows } from '@/ui/list/LoadingShape';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { WarningCard } from '@/ui/status/WarningCard';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { useShowToast } from '@/ui/toast/useShowToast';
import { RouteName } from '@/utils/routeName.table';
import { useBridgeXyzNavigation } from '../bankRampNavigation';
import { UiKycInfoMapper } from '../profile/uiKycInfo';
import { usePageViewedEvent } from '../usePageViewedEvent';
import { UiBridgeVirtualAccountMapper } from './uiVirtualAccount';

/** The bank details for deposits, and the address that receives them. */
export function BridgeXyzVirtualAccountDetailScreen() {
  const styles = useStyles();
  const { t } = useTranslation();
  const goBack = useGoBack();
  const showToast = useShowToast();
  const { navigate } = useBridgeXyzNavigation();
  const { virtualAccountId } = useRouteParams(RouteName.BRIDGE_XYZ_VIRTUAL_ACCOUNT_DETAIL);
  // Looked up on each render, so a status that changes in the store shows or hides the bank
  // details while the page is open.
  const account = useVirtualAccounts().find(({ id }) => id === virtualAccountId);
  const cards = useOnboardedCards();
  const kycStatus = useCustomerProfile()?.kycStatus;
  const currency = account?.fiatInfo.currency;
  // Runs before the early return below, as React needs the same hooks in the same order on each
  // render. The currency is therefore undefined until the account is found.
  usePageViewedEvent(
    RouteName.BRIDGE_XYZ_VIRTUAL_ACCOUNT_DETAIL,
    ViewedEventName.BRIDGE_VIRTUAL_ACCOUNT_DETAIL_VIEW,
    { va_fiat_type: currency },
  );
  const title = t('bridgeXyz_virtualAccountDetail_title', { currency: account?.fiatInfo.currencyCode ?? '' });
  // An id that the store doesn't have looks the same as a list still loading. Below this point the
  // account and its currency are certain, and no more hooks may follow.
  if (!account || !currency) {
    return (
      <BackgroundSafeAreaView>
        <BackHeader title={title} onBackPressed={goBack} />
        <LoadingRows />
      </BackgroundSafeAreaView>
    );
  }
  const { customerId, fiatInfo, cryptoInfo, status, minimumTransactionAmount } = account;
  // While the customer's status is unknown, the account isn't treated as frozen, so a profile that
  // loads late doesn't hide the details.
  const isFrozen = kycStatus && UiKycInfoMapper.checkIsKycStatusAbnormal(kycStatus);
  // Undefined if none of the onboarded wallets has the address. That brings up the warning and a
  // heading without a wallet name.
  const owner = findAddressOwner(cryptoInfo.address, cards)?.name;
  // Kept apart from `isOpen` to choose the right warning. An activated account in an unknown
  // currency is active but not open, and the text says that its currency is unknown. An activated
  // account of a frozen customer is neither, and the text names the customer's status.
  const isActive = status === BridgeXyzAccountStatus.Activated && !isFrozen;
  // Each currency needs different bank details.
  const isOpen = isActive && currency !== BridgeFiatCurrency.UNKNOWN;
  const { symbol, chain, address } = cryptoInfo;
  // A chain without an entry in the table is shown by the name that the account carries.
  const mainCoin = BRIDGE_CHAIN_VS_COIN_TYPE_MAP[chain];
  const network = mainCoin ? CoinUiUtils.getUiChainLabelDefaultCoin(mainCoin) : chain;
  // The toast waits for the clipboard, so it never announces a copy that failed. Rows pass their
  // `copied` text, which is separate from the `content` on the screen.
  const copy = async (content: string) => {
    await setStringAsync(content);
    showToast(t('bridgeXyz_virtualAccountDetail_copied'));
  };
  // The order of the warnings matters. Unknown currency comes first, because there the account
  // itself is fine. A closed account comes next, even if its customer is frozen too: closed plus
  // paused reads as closed. What remains gets the general text with the customer id and the status
  // that blocks it, which is the customer's if frozen and otherwise the account's. For a frozen
  // customer the account's own status could be "activated" and would explain nothing.
  return (
    <FormPage
      title={title}
      onBackPressed={goBack}
      foot={
        isOpen && (
          <ContainedButton
            color="secondary"
            textKey="bridgeXyz_virtualAccountDetail_btn_edit"
            onClicked={() => navigate(RouteName.BRIDGE_XYZ_EDIT_VIRTUAL_ACCOUNT, { virtualAccountId })}
            testId="account_edit"
          />
        )
      }
    >
      {isOpen && !owner && (
        // Show this above the bank details: payments are lost if the user shares them first.
        <WarningCard text={t('bridgeXyz_virtualAccountDetail_strangeAddress')} />
      )}
      {isOpen && <LostWalletNotice address={cryptoInfo.address} />}
      {isOpen ? (
        <>
          <Text color="text2" style={styles.text}>
            {t('bridgeXyz_virtualAccountDetail_des')}
          </Text>
          <View style={styles.card}>
            {UiBridgeVirtualAccountMapper.mapUiFiatInfo(fiatInfo).map(
              ({ title: name, content, copied }, index) => (
                <View key={name} style={[styles.row, index > 0 && styles.line]}>
                  <View style={styles.texts}>
                    <Text variant="support" color="text3">
                      {name}
                    </Text>
                    <Text variant="bodyStrong" numeric selectable>
                      {content}
                    </Text>
                  </View>
                  <IconButton
                    icon="copy"
                    label={t('bridgeXyz_virtualAccountDetail_btn_copy', { name })}
                    onPress={() => void copy(copied)}
                  />
                </View>
              ),
            )}
          </View>
          <View style={styles.card}>
            <DetailRows
              items={[
                {
                  title: t('bridgeXyz_virtualAccountDetail_rails'),
                  content: UiBridgeVirtualAccountMapper.mapPaymentRails(fiatInfo.paymentRails) || '–',
                },
                {
                  title: t('bridgeXyz_virtualAccountDetail_minimum'),
                  content: UiBridgeVirtualAccountMapper.mapMinDepositAmount(
                    currency,
                    minimumTransactionAmount,
                  ),
                },
                {
                  title: t('bridgeXyz_virtualAccountDetail_fee'),
                  content: UiBridgeVirtualAccountMapper.mapDeveloperFee(account),
                },
              ]}
            />
          </View>
        </>
      ) : (
        // Hide the bank details, so that the user no longer shares them.
        <WarningCard
          text={
            isActive
              ? t('bridgeXyz_virtualAccountDetail_unknownCurrency', { currency: fiatInfo.currencyCode })
              : status === BridgeXyzAccountStatus.Deactivated
                ? t('bridgeXyz_virtualAccountDetail_closed')
                : t('bridgeXyz_alert_des_accountAbnormal', {
                    customerId,
                    status: isFrozen ? kycStatus : status,
                  })
          }
        />
      )}
      <Text variant="heading" role="heading" style={styles.text}>
        {owner
          ? t('bridgeXyz_virtualAccountDetail_heading_owner', { wallet: owner })
          : t('bridgeXyz_virtualAccountDetail_heading_crypto')}
      </Text>
      <View style={styles.card}>
        <DetailRows
          items={[
            {
              title: t('bridgeXyz_virtualAccountDetail_coin'),
              content: `${symbol.toUpperCase()} · ${network}`,
            },
            { title: t('cmm_address'), content: address, isAddress: true },
          ]}
        />
      </View>
    </FormPage>
  );
}

/**
 * `line` is applied from the second row on, so three rows get two dividers and the card's top edge
 * gets none. `texts` takes the free width, which keeps the copy buttons aligned at the end of each
 * row.
 */
const useStyles = makeStyles(({ colors }) => ({
  text: { paddingHorizontal: space.xs },
  card: { borderRadius: corner.card, paddingHorizontal: space.m, backgroundColor: colors.surface },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs, paddingVertical: space.xs },
  line: { borderTopWidth: 1, borderTopColor: colors.divider2 },
  texts: { flex: 1, gap: 2 },
}));
