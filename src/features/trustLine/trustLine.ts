/*
 * Reads the trust line's state from the stored address. A missing payload counts as no trust line,
 * so an XRP token then requires one.
 */
import type { AddressEntity } from '@/coins/addressEntity';
import { isXrpToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';

/** Updated with each refresh of the balance. */
export const hasTrustLine = ({ payload }: Pick<AddressEntity, 'payload'>): boolean =>
  payload?.revealed === true;

export const isXrpTrustlineRequired = (coinType: CoinType, addressEntity: AddressEntity): boolean =>
  isXrpToken(coinType) && !hasTrustLine(addressEntity);
