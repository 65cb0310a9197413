/*
 * Draws one row with two arrows, the selected account and the network, and opens a list to choose
 * another account. Its own state is just whether that list is open. The rest comes in through
 * props, and choices go back through callbacks, so the row changes when the parent passes new
 * values. The list and the network selector get the same network as the name shown in the row.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { PreselectAddressStrategy, SelectAddressModal } from '@/ui/addressPicker/AddressListModal';
import { IconButton } from '@/ui/button/IconButton';
import { HEADER_ICON_SIZE } from '@/ui/header/headerSizes';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { EndsText } from '@/ui/text/EndsText';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import type { BrowserAccount } from '../account/browserNetworks';
import { BrowserNetworkSelector } from '../account/NetworkSelection';

interface Props {
  canGoBack: boolean;
  canGoForward: boolean;
  goBack: () => void;
  goForward: () => void;
  addresses: readonly BrowserAccount[];
  /**
   * Undefined if there is no account to show; the button then has a text that says so, and the
   * list opens with nothing selected.
   */
  selectedAddress?: BrowserAccount;
  setSelectedAddress: (address: BrowserAccount) => void;
  selectedNetwork: CoinType;
  onShowNetworkModal: () => void;
}

/** The toolbar below a page, with buttons to go back and forward, and the connected account and network. */
export function Toolbar(props: Props) {
  const { canGoBack, canGoForward, addresses, selectedAddress } = props;
  const { t } = useTranslation();
  const styles = useStyles();
  const fiatSymbol = useFiatSymbol();
  // The list can open as soon as there is one address, while the chevron appears from two on. With
  // no addresses the button is disabled, so an empty list can't be opened from here.
  const [isChoosing, setIsChoosing] = useState(false);
  // Names the network just while the list is open, and passes undefined for the rest of the time.
  useShownCoins(isChoosing ? props.selectedNetwork : undefined);
  // Ties the look of an arrow to its function: one that can't be used is paler and also disabled.
  // `as const` keeps the colour names as literal types, which the button's props need.
  const arrow = (isEnabled: boolean) =>
    ({ size: HEADER_ICON_SIZE, color: isEnabled ? 'text2' : 'text3', disabled: !isEnabled }) as const;
  return (
    <View style={styles.bar}>
      <IconButton
        icon="chevron-left"
        label={t('webPage_btn_back')}
        onPress={props.goBack}
        {...arrow(canGoBack)}
      />
      <IconButton
        icon="chevron-right"
        label={t('webPage_btn_forward')}
        onPress={props.goForward}
        {...arrow(canGoForward)}
      />
      <Touchable
        style={styles.account}
        disabled={!addresses.length}
        testID="browser_account"
        onPress={() => setIsChoosing(true)}
      >
        <View style={styles.name}>
          {selectedAddress ? (
            <>
              <Text variant="supportStrong" numberOfLines={1}>
                {CoinUtils.getAddressName(props.selectedNetwork, selectedAddress.label)}
              </Text>
              <EndsText variant="support" color="text3" text={shortenAddress(selectedAddress.address)} />
            </>
          ) : (
            <Text variant="support" color="text3" numberOfLines={1}>
              {t('browser_des_noAccount')}
            </Text>
          )}
        </View>
        {addresses.length > 1 && <Icon name="chevron-down" size={16} color="text3" />}
      </Touchable>
      <BrowserNetworkSelector network={props.selectedNetwork} onShowModal={props.onShowNetworkModal} />
      <SelectAddressModal
        visible={isChoosing}
        setVisible={setIsChoosing}
        addresses={addresses}
        fiatSymbol={fiatSymbol}
        selectedAddresses={selectedAddress ? [selectedAddress] : []}
        setSelectedAddresses={([chosen]) => {
          // The modal hands back a list, of which the first entry counts. It is looked up by
          // `keyId` among the toolbar's own addresses, so the parent gets a full `BrowserAccount`
          // with the `index` that it stores.
          const account = addresses.find(({ keyId }) => keyId === chosen?.keyId);
          // If the choice is empty or matches no address, the selection stays as it was.
          if (account) props.setSelectedAddress(account);
        }}
        preselectAddressStrategy={PreselectAddressStrategy.BySelectedAddresses}
        titleKey="select_wallet_address"
      />
    </View>
  );
}

/**
 * The account takes the width that the buttons leave. `minWidth: 0` lets its name shrink below the
 * length of its text, so a long one is cut off instead of pushing the network out of the row.
 * Start and end paddings swap sides in languages written from right to left.
 */
const useStyles = makeStyles(({ colors }) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xxs,
    paddingStart: edge.card - 10,
    paddingEnd: edge.card,
    paddingVertical: space.xs,
    borderTopWidth: 1,
    borderTopColor: colors.divider,
    backgroundColor: colors.background,
  },
  account: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: height.touch,
    paddingHorizontal: space.s,
    marginEnd: space.xxs,
    borderRadius: corner.input,
    backgroundColor: colors.surface3,
  },
  name: { flex: 1, minWidth: 0 },
}));
