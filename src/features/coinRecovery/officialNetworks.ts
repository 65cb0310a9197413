/** When the application comes to know a chain itself, the person's own network of that chain gives way to it. */
import { findCustomEvmChainIdsForRequiredMigration } from '@/chains/ethereum/evmConfig';
import { getCustomEvmCoinTypeByChainId, mapToOfficialEvmCoinType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { customEvmActions } from '@/state/customEvm';
import { getStore } from '@/state/store';

/** The official chains, among those of these coins, that the person also has as networks of their own. */
export const getCustomEvmChainIdsRequiredMigration = (coinTypes: readonly CoinType[]): number[] =>
  findCustomEvmChainIdsForRequiredMigration(getCustomEvmService().getCustomEvmMap(), coinTypes);

/** For callers that only need a yes or no. */
export const shouldMigrateCustomEvm = (coinTypes: readonly CoinType[]): boolean =>
  getCustomEvmChainIdsRequiredMigration(coinTypes).length > 0;

/**
 * Wallets and their history are renamed first, in one write: a wallet is never left without a network. Whatever stops
 * this half-way, it can run again.
 */
export function migrateCustomEvm(chainIds: readonly number[]): void {
  const coinTypes = chainIds.map(getCustomEvmCoinTypeByChainId);
  getWalletRepository().updateCoinTypes(
    Object.fromEntries(coinTypes.map(coinType => [coinType, mapToOfficialEvmCoinType(coinType)])),
  );
  getStore().dispatch(customEvmActions.customEvmHasMigrated(coinTypes));
  // The last: as long as the network is there, the move is offered again.
  getCustomEvmService().delete([...chainIds]);
}
