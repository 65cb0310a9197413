/*
 * Connects the wallet's addresses with the payment service. It lists the accounts that can pay in
 * the service's format, keeps label and balance of each address for lookup by coin and address,
 * and finds an address's index. Queries cover only the current card.
 */
import type { CoinType } from '@/coins/coinType.table';
import { getChainIdByCoinType } from '@/coins/evmChains';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { CaipNamespace, SOLANA_MAINNET_CAIP2_REFERENCE } from '@/services/walletConnect/caip';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { WC_PAY_SUPPORTED_EVM_COINS, WC_PAY_SUPPORTED_SOLANA_COINS } from './constants';
import { AtLeastOneEvmWalletRequiredError } from './payErrors';

/**
 * Ignores case, because EVM addresses also come with capitals as a checksum. Use it both to fill
 * and to search the map. The address as it was written stays in `AccountInfo`.
 */
export const getAccountKey = (coinType: CoinType, address: string): string =>
  `${coinType}:${address}`.toLowerCase();

export interface AccountInfo {
  address: string;
  addressLabel: string;
  /** In coin units. */
  addressBalance: string;
}

export type AccountInfoMap = ReadonlyMap<string, AccountInfo>;

export const getAccountInfoMap = (
  wallets: readonly Pick<WalletEntity, 'coinType' | 'addresses'>[],
): AccountInfoMap =>
  new Map(
    wallets.flatMap(({ coinType, addresses }) =>
      addresses.map(({ address, label, balance }): [string, AccountInfo] => [
        getAccountKey(coinType, address),
        { address, addressLabel: label, addressBalance: balance },
      ]),
    ),
  );

/**
 * For example, ETH gives 'eip155:1'. Solana is handled first, as it has no EVM chain ID.
 */
const toChainId = (coinType: CoinType): string =>
  WC_PAY_SUPPORTED_SOLANA_COINS.includes(coinType)
    ? `${CaipNamespace.Solana}:${SOLANA_MAINNET_CAIP2_REFERENCE}`
    : `${CaipNamespace.Eip155}:${getChainIdByCoinType(coinType)}`;

const findWallets = (coinTypes: readonly CoinType[]) =>
  getWalletRepository().queryWalletsByFilter({
    cardId: requireCurrentCardId(getStore().getState(), 'UserAccountLoader'),
    coinTypes: [...coinTypes],
    includeAllAddresses: false,
  });

export const UserAccountLoader = {
  /** The accounts of the current wallet that can pay, in CAIP-10 format. */
  getAccounts(): string[] {
    // At least one EVM address is required, so a wallet with only Solana throws as well. The alert
    // answers this error with an offer to add Ethereum.
    const evm = findWallets(WC_PAY_SUPPORTED_EVM_COINS);
    if (!evm.some(({ addresses }) => addresses.length))
      throw new AtLeastOneEvmWalletRequiredError('UserAccountLoader: no EVM wallet');
    return [...evm, ...findWallets(WC_PAY_SUPPORTED_SOLANA_COINS)].flatMap(({ coinType, addresses }) =>
      addresses.map(({ address }) => `${toChainId(coinType)}:${address}`),
    );
  },
};

/**
 * Gives undefined for an unknown address. Compare with undefined, since 0 is a valid index.
 */
export const AddressIndexLoader = {
  /** Searches the current card's addresses. */
  getAddressIndex: (coinType: CoinType, address: string): number | undefined =>
    getWalletRepository().findOneAddressByFilter({
      cardId: requireCurrentCardId(getStore().getState(), 'AddressIndexLoader.getAddressIndex'),
      coinType,
      address,
    })?.index,
};
