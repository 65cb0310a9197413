/*
 * Connects services to the chains' code through one object of asynchronous functions. A call
 * imports the module it needs, hands its arguments on and returns that module's answer, so a
 * failed import reaches the caller as a rejection. From the chains themselves, only a type is
 * imported statically, and types leave no code behind.
 */
import type { CardanoTokenAsset } from '@/chains/cardano/assets';
import { getMainCoin } from '@/coins/coinType';
import type { ChainAccess } from '@/services/nodes/chainAccess';

/** The functions by which services use the chains. Each part is loaded on first use. */
export const chainAccess: ChainAccess = {
  async isTokenAddress(coinType, address) {
    const { validTokenAddressFormat } = await import('@/chains/addressValidator');
    return validTokenAddressFormat(coinType, address);
  },

  async findPayment(payment, cardId) {
    const { WalletFactory } = await import('@/chains/walletFactory');
    return WalletFactory.createWallet(payment.mainCoinType, cardId).findPayment(payment);
  },

  async convertSolAddressToTokenAddress(tokenCoinType, owner) {
    // A chain without token accounts, or an account that isn't found, gives back `owner` itself,
    // so the caller gets an address in these cases too.
    const { findChain } = await import('@/chains/chains');
    return (await findChain(tokenCoinType)?.findTokenAccount?.(tokenCoinType, owner)) ?? owner;
  },

  async getEvmProvider(coinType) {
    const { getEthersProvider } = await import('@/chains/ethereum/provider');
    // A token has no provider of its own: its main coin's is used.
    return getEthersProvider(getMainCoin(coinType));
  },

  async getErc20Contract(tokenCoinType) {
    const { getErc20Contract } = await import('@/chains/ethereum/tokenContract');
    return getErc20Contract(tokenCoinType);
  },

  cardano: {
    async getAddressAssets(addresses) {
      const { getCardanoAssetsService } = await import('@/chains/cardano/assets');
      return getCardanoAssetsService().getAddressAssets(addresses);
    },
    async discover(cardId, tokens) {
      const { getCardanoAssetDiscovery } = await import('@/chains/cardano/assetDiscovery');
      // These tokens come from the function above, so their type is known.
      return getCardanoAssetDiscovery().discover(cardId, tokens as CardanoTokenAsset[]);
    },
  },
};
