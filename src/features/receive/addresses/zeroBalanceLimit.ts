import type { AddressEntity } from '@/coins/addressEntity';
import { readDecimal } from '@/utils/amounts';

/** The gap limit: a wallet that is restored elsewhere stops searching after a few unused addresses. */
const ZERO_BALANCE_LIMIT = 2;

type Balance = Pick<AddressEntity, 'balance'>;

/** Unreadable balances count as empty. */
const isEmpty = ({ balance }: Balance): boolean => readDecimal(balance)?.isZero() ?? true;

export const countEnabledZeroBalanceAddresses = (
  addresses: readonly (Balance & Pick<AddressEntity, 'hidden'>)[],
): number => addresses.filter(address => !address.hidden && isEmpty(address)).length;

export const canAddMoreZeroBalanceAddresses = (
  addresses: Parameters<typeof countEnabledZeroBalanceAddresses>[0],
): boolean => countEnabledZeroBalanceAddresses(addresses) < ZERO_BALANCE_LIMIT;

export const canUnhideWithinZeroBalanceLimit = (
  addresses: Parameters<typeof countEnabledZeroBalanceAddresses>[0],
  address: Balance,
): boolean => !isEmpty(address) || canAddMoreZeroBalanceAddresses(addresses);
