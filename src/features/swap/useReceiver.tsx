/*
 * Decides where the swapped coins go, and builds the row and the sheets with which the user
 * changes that. An entered address in `other` takes precedence over the wallet's own one, which
 * `useOwnAddress` keeps separately, so clearing `other` brings the own address back. The row and
 * the returned callbacks only open a sheet or clear `other`; the sheets hand their results back
 * through `setOther` and `own.choose`. The caller has to render both `row` and `sheets`, or the
 * presses open nothing. `address` is empty as long as there is neither kind of address.
 */
import type { ReactNode } from 'react';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CoinUtils } from '@/services/coins/coinUtils';
import { SelectAddressModalContainer } from '@/ui/addressPicker/SelectAddressModalContainer';
import { TextButton } from '@/ui/button/TextButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { height } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { canActivate } from './activateCoin';
import { type CustomAddress, EditCustomReceiveAddressModal } from './EditCustomReceiveAddressModal';
import { OtherAddressHint } from './OtherAddressHint';
import { SwapAddress } from './SwapPanel';
import type { SwapCoin } from './swapCoins';
import { useCustomToAddressBalance, useOwnAddress } from './useSwapAddresses';

const PEN = 16;

/**
 * The receiving address: one of the wallet's own, or another one that the user has entered. If the wallet
 * doesn't have the coin yet, `addButton` is shown instead. A hint about other addresses goes once an amount is typed.
 */
export function useReceiver(get: SwapCoin, addButton: ReactNode, isAmountTyped: boolean) {
  const { t } = useTranslation();
  const { coinType, symbol } = get;
  const own = useOwnAddress(coinType);
  const [other, setOther] = useState<CustomAddress>();
  // An entered address belongs to the coin that it was entered for, and doesn't come back with it.
  const [lastCoinType, setLastCoinType] = useState(coinType);
  // Setting state while rendering makes React render again at once, before anything is shown, so
  // the old coin's address never appears beside the new coin. Updating `lastCoinType` in the same
  // step ends the loop. Going from ETH to BTC and back clears the address at the first change, so
  // it is still gone on the return.
  if (coinType !== lastCoinType) {
    setLastCoinType(coinType);
    setOther(undefined);
  }
  // Looked up only for an entered address; without one the answer is undefined. The own address
  // brings its balance along.
  const otherBalance = useCustomToAddressBalance(coinType, other?.address);
  // Whether the sheet for entering an address is open. It has nothing to do with `isAmountTyped`,
  // which is about the amount and only reaches the hint.
  const [isTyping, setIsTyping] = useState(false);
  // Links the row to the address sheet, which gets this ref as a prop. A press does nothing while
  // the ref is empty.
  const showOwnRef = useVoidableRef<() => void>();
  return {
    address: other?.address ?? own.address?.address ?? '',
    source: other?.source,
    /** Undefined if the address was entered by hand. */
    ownAddress: other ? undefined : own.address,
    usdRate: own.wallet?.usdRate,
    // Only opens the sheet. The address in use stays until `onApply` delivers another.
    typeOther: () => setIsTyping(true),
    forgetOther: () => setOther(undefined),
    row: (
      <View style={styles.row}>
        {other ? (
          <SwapAddress
            name={shortenAddress(other.address)}
            balance={otherBalance}
            symbol={symbol}
            testID="swap_get_address"
            onPress={() => setIsTyping(true)}
          />
        ) : own.address ? (
          <SwapAddress
            name={CoinUtils.getAddressName(coinType, own.address.label)}
            balance={own.address.balance}
            symbol={symbol}
            testID="swap_get_address"
            onPress={() => showOwnRef.current?.()}
          />
        ) : canActivate(get) ? (
          addButton
        ) : (
          <TextButton textKey="swap_btn_otherAddress" onClicked={() => setIsTyping(true)} />
        )}
        <OtherAddressHint isTyping={isAmountTyped}>
          <Touchable
            style={styles.other}
            aria-label={t(other ? 'swap_btn_ownAddress' : 'swap_btn_otherAddress')}
            testID="swap_other_address"
            onPress={() => (other ? setOther(undefined) : setIsTyping(true))}
          >
            <Icon name={other ? 'x' : 'pencil'} size={PEN} color="highlight" />
          </Touchable>
        </OtherAddressHint>
      </View>
    ),
    sheets: (
      <>
        <EditCustomReceiveAddressModal
          visible={isTyping}
          onClose={() => setIsTyping(false)}
          coin={get}
          last={other}
          onApply={setOther}
        />
        <SelectAddressModalContainer
          wallet={own.wallet}
          selectedAddress={own.address}
          setSelectedAddress={({ address }) => own.choose(address)}
          showAddressSelectorModalRef={showOwnRef}
          titleI18nKey="exchange_overlay_title_getAddress"
          autoCloseWhenPressItem
        />
      </>
    ),
  };
}

/** The pen ends where the amount above it does. */
const PEN_MARGIN = (height.touch - PEN) / 2;

/**
 * The icon sits in the middle of a square that is `height.touch` wide, which leaves an empty strip
 * on either side. The negative margin pushes the end strip outwards, so the touch area keeps its
 * size. If `height.touch` were 48, the strip would be (48 - 16) / 2 = 16.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  other: {
    width: height.touch,
    height: height.touch,
    alignItems: 'center',
    justifyContent: 'center',
    marginEnd: -PEN_MARGIN,
  },
});
