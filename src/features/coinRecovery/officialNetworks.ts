/** When a release adds official support for a chain, it replaces the user's custom network of that chain. */
import { findCustomEvmChainIdsForRequiredMigration } from '@/chains/ethereum/evmConfig';
import { getCustomEvmCoinTypeByChainId, mapToOfficialEvmCoinType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { customEvmActions } from '@/state/customEvm';
import { getStore } from '@/state/store';

/** The official chains among these coins that the user has also added as custom networks. */
export const getCustomEvmChainIdsRequiredMigration = (coinTypes: readonly CoinType[]): number[] =>
  findCustomEvmChainIdsForRequiredMigration(getCustomEvmService().getCustomEvmMap(), coinTypes);

export const shouldMigrateCustomEvm = (coinTypes: readonly CoinType[]): boolean =>
  getCustomEvmChainIdsRequiredMigration(coinTypes).length > 0;

/**
 * Renames the wallets and their history first, in one write, so that no wallet is left without a network. Can
 * be repeated after an interruption.
 */
export function migrateCustomEvm(chainIds: readonly number[]): void {
  const coinTypes = chainIds.map(getCustomEvmCoinTypeByChainId);
  getWalletRepository().updateCoinTypes(
    Object.fromEntries(coinTypes.map(coinType => [coinType, mapToOfficialEvmCoinType(coinType)])),
  );
  getStore().dispatch(customEvmActions.customEvmHasMigrated(coinTypes));
  // Delete the networks last: while they exist, the migration is offered again.
  getCustomEvmService().delete([...chainIds]);
}
