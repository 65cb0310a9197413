/*
 * Translates between stored wallet records and the objects that the rest of the app works with.
 * Reading turns null into plain defaults and parses each address's payload from JSON; writing goes
 * the other way, for addresses only. The two directions for addresses must name the same fields,
 * or a value is lost between them.
 */
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { type WalletMode, WalletModeMapper } from '@/utils/cardId';
import { readStoredJson } from '@/utils/storedJson';
import type { RealmAddress, RealmWallet } from '../records';
import type { RecordOf } from '../schema';

/** A stored wallet. Missing values are empty texts, 0 or false. */
export interface WalletDTO {
  readonly walletId: string;
  readonly coinType: CoinType;
  readonly coinName: string;
  readonly addresses: readonly AddressEntity[];
  /** Its stored addresses can't be read, so its balance is unknown. */
  readonly lacksAddresses?: true;
  readonly symbol: string;
  /**
   * A missing value reads as 0, just like that of a coin without fractions.
   */
  readonly decimals: number;
  readonly explorerUrl: string;
  readonly enabled: boolean;
  /**
   * Derived from the card ID whenever the record is mapped.
   */
  readonly walletType: WalletMode;
  readonly extendedKey: string;
  readonly cardId: string;
}

export const WalletDTOMapper = {
  mapFromRealmWallet(wallet: RecordOf<typeof RealmWallet>): WalletDTO {
    // `matcherOf` rejects such records, so this is only reached when a record is mapped without
    // that filter.
    if (!wallet.coinType) throw new Error('RealmWalletMapper.mapFromRealmWallet >>> no coinType found');
    return {
      walletId: wallet._id,
      coinType: wallet.coinType,
      coinName: wallet.coinName ?? '',
      addresses: wallet.addresses.map(mapAddressEntity),
      ...(!wallet.addresses.length && { lacksAddresses: true }),
      symbol: wallet.symbol ?? '',
      decimals: wallet.decimals ?? 0,
      explorerUrl: wallet.explorerUrl ?? '',
      enabled: wallet.enabled ?? false,
      walletType: WalletModeMapper.mapFromCardId(wallet.cardId),
      extendedKey: wallet.extendedKey ?? '',
      cardId: wallet.cardId ?? '',
    };
  },
};

/**
 * A null balance becomes an empty text and not "0", so it can still be told from a real zero.
 * Without a readable payload, the key is left out altogether.
 */
export function mapAddressEntity(stored: RealmAddress): AddressEntity {
  const payload = readStoredJson<AddressEntity['payload']>(stored.payload, undefined);
  return {
    index: stored.index,
    address: stored.address,
    label: stored.label ?? '',
    keyId: stored.keyId ?? '',
    balance: stored.balance ?? '',
    hidden: stored.hidden ?? false,
    ...(payload && { payload }),
  };
}

export const RealmAddressMapper = {
  mapRealmAddress: ({
    index,
    address,
    label,
    keyId,
    balance,
    hidden,
    payload,
  }: AddressEntity): RealmAddress => ({
    index,
    address,
    label,
    keyId,
    balance,
    hidden,
    payload: payload ? JSON.stringify(payload) : null,
  }),

  // `map` also passes the position and the list, which the mapper ignores, as it takes a single
  // parameter.
  mapRealmAddresses: (addresses: readonly AddressEntity[]): RealmAddress[] =>
    addresses.map(RealmAddressMapper.mapRealmAddress),
};
