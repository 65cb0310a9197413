/*
 * Draws the parts of the profile page: the card with the customer's next step, a general row, and
 * the two lists of deposit accounts and open currencies, which are built from that row. Nothing
 * here loads data or navigates; presses go to the parents through callbacks. Accounts and
 * currencies arrive as props, while the customer, the status and the cards are read with hooks
 * where the texts need them.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { BridgeFiatCurrency } from '@/coins/bankRamp.table';
import { useOnboardedCards } from '@/database/cards/cardHooks';
import { BridgeXyzAccountStatus, type BridgeXyzVirtualAccount } from '@/services/bankRamp/virtualAccounts';
import { findAddressOwner } from '@/services/wallets/addressOwner';
import { useCurrentCustomerId, useCustomerProfile } from '@/state/bridgeXyz';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { Row } from '@/ui/list/Row';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { FiatIcon } from '../shared/FiatIcon';
import type { UiKycInfo } from './uiKycInfo';

/** The next step for the customer, or what is being reviewed. */
export function KycInfoView({
  uiKycInfo,
  onPressActionButton,
}: {
  uiKycInfo: UiKycInfo;
  onPressActionButton: () => void;
}) {
  const styles = useStyles();
  const { t } = useTranslation();
  const customerId = useCurrentCustomerId();
  // Fills a placeholder of the description together with the customer's id, and is empty while
  // there is no profile.
  const status = useCustomerProfile()?.kycStatus ?? '';
  // Only the description is always shown. A state without buttonKey gives the customer nothing to
  // press. Each reason serves as its own key in the list, so the reasons have to differ from each
  // other.
  const { titleKey, descriptionKey, reasons = [], buttonKey } = uiKycInfo;
  return (
    <View style={styles.card}>
      {titleKey && (
        <Text variant="heading" role="heading">
          {t(titleKey)}
        </Text>
      )}
      <Text color="text2">{t(descriptionKey, { customerId, status })}</Text>
      {reasons.map(reason => (
        <Text key={reason} variant="support" color="error">
          {reason}
        </Text>
      ))}
      {buttonKey && (
        <ContainedButton
          text={t(buttonKey)}
          onClicked={onPressActionButton}
          style={styles.button}
          testId="bank_ramp_kyc"
        />
      )}
    </View>
  );
}

interface RowProps {
  /** A flag or the name of an icon. */
  picture: ReactNode | IconName;
  title: string;
  /**
   * Appears as the detail of an enabled row, but as the note of a disabled one, where it tells why
   * the row can't be used.
   */
  subtitle?: string;
  disabled?: boolean;
  testID?: string;
  onPress: () => void;
}

/**
 * A string as the picture is always taken for the name of an icon, although the type would allow
 * other text. Flags therefore have to be passed as elements.
 */
export function ProfileRow({ picture, title, subtitle, disabled, testID, onPress }: RowProps) {
  const styles = useStyles();
  // The icon of 20 sits in a disc of 36, with 8 left on each side. The flags in the lists below
  // are also 36 wide, so the titles of both kinds of row line up.
  return (
    <Row
      icon={
        typeof picture === 'string' ? (
          <View style={styles.disc}>
            <Icon name={picture as IconName} size={20} />
          </View>
        ) : (
          picture
        )
      }
      title={title}
      detail={!disabled && subtitle}
      note={disabled && subtitle}
      hasArrow={!disabled}
      disabled={disabled}
      testID={testID}
      onPress={onPress}
    />
  );
}

function ProfileHeading({ text }: { text: string }) {
  return (
    <Text variant="supportStrong" color="text2" role="heading" style={useStyles().heading}>
      {text}
    </Text>
  );
}

interface AccountsProps {
  virtualAccounts: readonly BridgeXyzVirtualAccount[];
  onPressItem: (virtualAccountId: string) => void;
  onPressHistory: () => void;
}

/** The customer's accounts for deposits, and their history. */
export function VirtualAccountsView({ virtualAccounts, onPressItem, onPressHistory }: AccountsProps) {
  const styles = useStyles();
  // Used to find out whether the address that receives the coins belongs to one of the user's
  // cards.
  const cards = useOnboardedCards();
  const { t } = useTranslation();
  // The subtitle depends on the first case that fits. A deactivated account says so, even if its
  // address is the user's own. Otherwise an address found on a card names the coin, with 'usdc'
  // shown as 'USDC', and an address found on none is pointed out as strange. An account in an
  // unknown currency has no flag and gets a general icon.
  return (
    <View style={styles.group}>
      <ProfileHeading text={t('bridgeXyz_profile_heading_accounts')} />
      {virtualAccounts.map(({ id, customerId, status, fiatInfo, cryptoInfo }) => (
        <ProfileRow
          key={id}
          picture={
            fiatInfo.currency === BridgeFiatCurrency.UNKNOWN ? (
              'landmark'
            ) : (
              <FiatIcon name={fiatInfo.currency} size={36} />
            )
          }
          title={t('bridgeXyz_profile_account', { currency: fiatInfo.currencyCode })}
          subtitle={
            status === BridgeXyzAccountStatus.Deactivated
              ? t('bridgeXyz_con_des_accountDeactivated', { customerId })
              : findAddressOwner(cryptoInfo.address, cards)
                ? t('bridgeXyz_profile_account_des', { symbol: cryptoInfo.symbol.toUpperCase() })
                : t('bridgeXyz_profile_account_strangeAddress')
          }
          testID={`bank_ramp_account_${fiatInfo.currency}`}
          onPress={() => onPressItem(id)}
        />
      ))}
      <ProfileRow
        picture="history"
        title={t('bridgeXyz_profile_onramp_history')}
        testID="bank_ramp_history"
        onPress={onPressHistory}
      />
    </View>
  );
}

interface CurrenciesProps {
  showDescription: boolean;
  /**
   * An entry that isn't enabled is still listed, but as coming soon and without a reaction to
   * presses.
   */
  fiatCurrencies: readonly { name: BridgeFiatCurrency; enabled: boolean }[];
  onPressItem: (currency: BridgeFiatCurrency) => void;
}

/** The currencies without an account. */
export function UncreatedFiatCurrenciesView({
  showDescription,
  fiatCurrencies,
  onPressItem,
}: CurrenciesProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  // HK is the one name that differs from the code users know, so its title becomes HKD. The key,
  // the flag, the test id and the callback keep the name as it is.
  return (
    <View style={styles.group}>
      <ProfileHeading text={t('bridgeXyz_profile_heading_currencies')} />
      {showDescription && (
        <Text variant="support" color="text3" style={styles.description}>
          {t('bridgeXyz_profile_currencies_des')}
        </Text>
      )}
      {fiatCurrencies.map(({ name, enabled }) => (
        <ProfileRow
          key={name}
          picture={<FiatIcon name={name} size={36} />}
          title={name === BridgeFiatCurrency.HK ? 'HKD' : name}
          subtitle={enabled ? undefined : t('bridgeXyz_profile_currency_soon')}
          disabled={!enabled}
          testID={`bank_ramp_open_${name}`}
          onPress={() => onPressItem(name)}
        />
      ))}
    </View>
  );
}

/**
 * The group cancels the page's margin, so that its rows reach the edges. Headings and descriptions
 * aren't rows and bring their own padding, without which their text would touch the edge. The card
 * keeps the page's margin.
 */
const useStyles = makeStyles(({ colors }) => ({
  card: { gap: space.xs, padding: space.m, borderRadius: corner.card, backgroundColor: colors.surface },
  button: { marginTop: space.xs },
  group: { marginHorizontal: -edge.card },
  disc: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.surface3,
  },
  heading: { paddingHorizontal: edge.text, paddingTop: space.xs },
  description: { paddingHorizontal: edge.text, paddingTop: space.xxs },
}));
