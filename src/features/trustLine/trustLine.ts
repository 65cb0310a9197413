import type { AddressEntity } from '@/coins/addressEntity';
import { isXrpToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';

/** As the ledger said when the balance was asked for last. */
export const hasTrustLine = ({ payload }: Pick<AddressEntity, 'payload'>): boolean =>
  payload?.revealed === true;

export const isXrpTrustlineRequired = (coinType: CoinType, addressEntity: AddressEntity): boolean =>
  isXrpToken(coinType) && !hasTrustLine(addressEntity);
