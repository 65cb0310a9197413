import type { ReactNode } from 'react';
import { getDisplayFiatAmountText } from '@/ui/numbers/localNumbers';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { RadioMark } from '@/ui/radioButton/RadioButton';
import { AddressRow } from './AddressRow';
import type { AddressProps } from './addressProps';

interface Props {
  item: Omit<AddressProps, 'label' | 'fiatBalance'> & Partial<AddressProps>;
  /** The symbol of the user's currency. Without it, no values in that currency are shown. */
  fiatSymbol?: string | undefined;
  isSelected: boolean;
  /** Looks as if disabled, and can be selected. */
  isFaded?: boolean;
  buttons?: ReactNode;
  onPress: () => void;
}

/** One of a wallet's addresses, with its balance. */
export function AddressChoice({ item, fiatSymbol, isSelected, ...row }: Props) {
  const { label, name = label, address, balance, symbol, fiatBalance, hasNoPrice } = item;
  return (
    <AddressRow
      icon={<RadioMark isSelected={isSelected} />}
      name={name}
      address={address}
      value={`${toRowAmount(balance)} ${symbol}`}
      amount={!!fiatSymbol && !hasNoPrice && getDisplayFiatAmountText(fiatBalance, fiatSymbol)}
      role="radio"
      aria-checked={isSelected}
      {...row}
    />
  );
}
