/*
 * Fills an address row with the chain's icon and a name made of the chain label and the address
 * label.
 */
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { AddressRow } from '@/ui/addressPicker/AddressRow';
import { CoinUiUtils } from '@/ui/coinIcon/CoinUiUtils';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import type { RowProps } from '@/ui/list/Row';

/**
 * The three omitted props are set by the component itself. The rest, such as `onPress`, `inset` or
 * `isTicked`, pass through to the row.
 */
interface Props extends Omit<RowProps, 'icon' | 'title' | 'detail'> {
  coinType: CoinType;
  address: AddressEntity;
}

/** An address with its chain. */
export const SingleChainAddressItem = ({ coinType, address: { address, label }, ...row }: Props) => (
  <AddressRow
    icon={<WalletIcon coinType={coinType} size={40} />}
    name={`${CoinUiUtils.getUiChainLabelDefaultCoin(coinType)} ${label}`}
    address={address}
    {...row}
  />
);
