/*
 * Connects the balance carousel to the wallet's prices, the copy action of the page context and
 * the renaming of addresses. It turns the address's balance into a fiat text and passes the
 * navigation props through untouched. The pencil opens the edit modal, and the confirmed text is
 * written to the wallet repository through saveChange.
 */
import { useState } from 'react';
import type { AddressEntity } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { EditAddressModalContainer } from '@/features/receive/addresses/EditAddressModalContainer';
import { CoinUtils } from '@/services/coins/coinUtils';
import { saveChange } from '@/state/saveChange';
import { getDisplayFiatAmountText } from '@/ui/numbers/localNumbers';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { convertAmountToFiat } from '@/utils/amounts';
import { useTokenPageContext } from '../tokenPageContext';
import { TokenBalanceCarousel } from './TokenBalanceCarousel';

interface Props {
  walletId: string;
  coinType: CoinType;
  addressEntity: AddressEntity;
  /** Including the symbol. */
  balance: string;
  tabIndex: number;
  addressCount: number;
  onIndexChange: (index: number) => void;
  onCollapseDistanceMeasured: (height: number) => void;
}

/**
 * `carousel` collects the props that aren't named here: tabIndex, addressCount and the two
 * callbacks. A prop added to Props without being named here reaches TokenBalanceCarousel as well.
 */
export function TokenBalanceCarouselContainer({
  walletId,
  coinType,
  addressEntity,
  balance,
  ...carousel
}: Props) {
  const { wallet, onPressCopyAddress } = useTokenPageContext();
  const fiatSymbol = useFiatSymbol();
  // useFiatRate is a hook, so the conversion is done on every render, even if the coin has no
  // price and the result isn't shown.
  const fiatBalance = convertAmountToFiat(addressEntity.balance, wallet.usdRate, useFiatRate());
  // Only NotSupported blanks the fiat text. With any other status the amount is shown from the
  // rate at hand.
  const hasPrice = wallet.usdRateStatus !== UsdRateStatus.NotSupported;
  const [isEditing, setIsEditing] = useState(false);
  // `label` is the stored text and the starting value for editing, while the carousel shows the
  // name that getAddressName makes of it. `index` tells the repository which address of the wallet
  // to rename.
  const { address, index, label } = addressEntity;
  return (
    <>
      <TokenBalanceCarousel
        {...carousel}
        balance={balance}
        fiatBalance={hasPrice ? getDisplayFiatAmountText(fiatBalance, fiatSymbol) : ''}
        address={address}
        addressLabel={CoinUtils.getAddressName(coinType, label)}
        onPressCopyAddress={onPressCopyAddress}
        // On Stellar, the label describes how the key was derived.
        onPressEditAddress={coinType === CoinType.XLM ? undefined : () => setIsEditing(true)}
      />
      <EditAddressModalContainer
        visible={isEditing}
        setVisible={setIsEditing}
        coinType={coinType}
        defaultLabel={label}
        onConfirm={text => saveChange(() => getWalletRepository().updateAddressLabel(walletId, index, text))}
      />
    </>
  );
}
