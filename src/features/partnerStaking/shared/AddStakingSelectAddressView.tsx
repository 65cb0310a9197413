/*
 * Builds the form page on which the addresses for a deposit are chosen. The parent owns the state:
 * the address items, their errors and the agreement to the terms come in as props, and each press
 * goes back out through a callback. The two row callbacks travel through the list to the item,
 * where the error decides between a row that offers to add the coin and one that shows the
 * address. The same errors also block the button at the foot.
 */
import { View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useSymbolWithChain } from '@/services/wallets/walletListHooks';
import { AddressChip } from '@/ui/addressPicker/AddressChip';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { TextButton } from '@/ui/button/TextButton';
import { FormPage } from '@/ui/form/FormPage';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { FieldTitle } from '@/ui/input/FieldTitle';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { StakingTermsAgreement } from './StakingTerms';
import { SelectedAddressError, type UiSelectedAddress } from './selectedAddress';

/**
 * Kept apart from the page's own props, so that the page can collect both callbacks with a rest
 * pattern and spread them unchanged into the list, which does the same for its items.
 */
interface RowProps {
  onPressSelectAddress: (coinType: CoinType) => void;
  onPressActivateCoin: (coinType: CoinType) => void;
}

interface Props extends RowProps {
  title: string;
  description: string;
  uiSelectedAddresses: readonly UiSelectedAddress[];
  /**
   * When this is false, the agreement isn't asked for and can't block the button, whatever
   * `isTermsAgreed` holds. When it is true, the button stays disabled until the terms are agreed,
   * even if no address has an error.
   */
  termsRowVisible?: boolean;
  isTermsAgreed?: boolean;
  onToggleTermsAgreed: () => void;
  onPressTermsOfUse: () => void;
  onPressConfirm: () => void;
  onPressBack: () => void;
}

/** Selects the address that pays into a product, and the one that receives the receipt token. */
export function AddStakingSelectAddressView({
  title,
  description,
  uiSelectedAddresses,
  termsRowVisible = false,
  isTermsAgreed = false,
  onToggleTermsAgreed,
  onPressTermsOfUse,
  onPressConfirm,
  onPressBack,
  ...rows
}: Props) {
  const styles = useStyles();
  // One address with an error is enough to block the whole page, whichever error it is. An empty
  // list has none, so it doesn't block.
  const hasError = uiSelectedAddresses.some(({ error }) => error);
  return (
    <FormPage
      title={title}
      onBackPressed={onPressBack}
      style={styles.content}
      foot={
        <>
          {termsRowVisible && (
            <StakingTermsAgreement
              agreed={isTermsAgreed}
              onToggle={onToggleTermsAgreed}
              onPressTerms={onPressTermsOfUse}
            />
          )}
          <ContainedButton
            textKey="btn_next"
            testId="staking_address_next"
            disabled={hasError || (termsRowVisible && !isTermsAgreed)}
            onClicked={onPressConfirm}
          />
        </>
      }
    >
      <DescriptionText text={description} />
      <SelectedAddressList items={uiSelectedAddresses} {...rows} />
    </FormPage>
  );
}

export function DescriptionText({ text }: { text: string }) {
  const styles = useStyles();
  return (
    <Text variant="body" color="text2" style={styles.description}>
      {text}
    </Text>
  );
}

/**
 * The coin type is the React key, so the items must be of different coins. Two items of the same
 * coin would clash.
 */
export function SelectedAddressList({ items, ...rows }: RowProps & { items: readonly UiSelectedAddress[] }) {
  const styles = useStyles();
  return items.map(item => (
    <View key={item.coinType} style={styles.field}>
      <FieldTitle title={item.title} />
      <AddressItem item={item} {...rows} />
    </View>
  ));
}

interface ItemProps extends RowProps {
  item: UiSelectedAddress;
}

/**
 * Only `CoinNotActivated` replaces the row, because the user then has to add the coin before
 * choosing an address. With another error the address stays visible and can be changed, and the
 * message appears under it.
 */
export function AddressItem({ item, onPressSelectAddress, onPressActivateCoin }: ItemProps) {
  return item.error === SelectedAddressError.CoinNotActivated ? (
    <UnactivatedAddressItem item={item} onPressActivateCoin={onPressActivateCoin} />
  ) : (
    <SelectedAddressItem item={item} onPressSelectAddress={onPressSelectAddress} />
  );
}

export function UnactivatedAddressItem({
  item: { coinType, symbol },
  onPressActivateCoin,
}: Pick<ItemProps, 'item' | 'onPressActivateCoin'>) {
  const { t } = useTranslation();
  // The message names the coin together with its chain, while the button uses the plain symbol
  // from the item.
  const symbolWithChain = useSymbolWithChain(coinType);
  const styles = useStyles();
  return (
    <View style={styles.missing}>
      <Text variant="support" color="error" style={styles.fill}>
        {t('sk_selectAddress_error_needAddCoin', { symbol: symbolWithChain })}
      </Text>
      <TextButton
        text={t('sk_selectAddress_btn_addCoin', { symbol })}
        onClicked={() => onPressActivateCoin(coinType)}
      />
    </View>
  );
}

/** Can be pressed even if the address is empty, because another one may have a balance. */
export function SelectedAddressItem({
  item: { coinType, address = '', addressLabel, addressBalance = '0', symbol, error },
  onPressSelectAddress,
}: Pick<ItemProps, 'item' | 'onPressSelectAddress'>) {
  // Until an address is known, the defaults in the parameters stand in: an empty address and a
  // balance of '0'. They replace `undefined` but not `null`. Any error that gets this far is shown
  // as a balance that is too low, so a further kind of error would get that text too.
  const { t } = useTranslation();
  return (
    <>
      <AddressChip
        name={CoinUtils.getAddressName(coinType, addressLabel)}
        address={address}
        balance={`${toRowAmount(addressBalance)} ${symbol}`}
        testID={`staking_address_${coinType}`}
        onPress={() => onPressSelectAddress(coinType)}
      />
      {error && <ErrorMessageText message={t('sk_selectAddress_error_balanceNotEnough')} />}
    </>
  );
}

/**
 * `fill` gives the message the width that the button leaves. `missing` has a minimum height, not a
 * fixed one, so the row can grow when that message wraps.
 */
const useStyles = makeStyles(({ colors }) => ({
  fill: { flex: 1 },
  content: { gap: space.l },
  description: { paddingHorizontal: space.xs },
  field: { gap: space.xs },
  missing: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: 60,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: corner.input,
    backgroundColor: colors.surface,
  },
}));
