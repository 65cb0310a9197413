import type { Accounts } from '@/chains/accounts';
import { recoverWallets } from '@/chains/recoverWallets';
import { WalletFactory } from '@/chains/walletFactory';
import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import type { TokenInfoMap } from './addCoins';

const useCase = {
  /**
   * Stores wallets for these coins unless the card already has them. Stores none if a token's contract has
   * other decimals than its description, because all amounts would be wrong.
   */
  async recoverWallets(
    cardId: string,
    coinTypes: readonly CoinType[],
    tokenInfos: TokenInfoMap = {},
    accounts?: Accounts,
  ): Promise<void> {
    const tokens = Object.fromEntries(
      Object.entries(tokenInfos).map(([coinType, { tokenName, symbol, decimals }]) => [
        coinType,
        { name: tokenName, symbol, decimals: Number(decimals) },
      ]),
    );
    await Promise.all(
      Object.entries(tokens).map(([coinType, { decimals }]) =>
        WalletFactory.createWallet(coinType, cardId).requireTokenDecimals(coinType, decimals),
      ),
    );
    const wallets = await recoverWallets(cardId, coinTypes, tokens, accounts);
    getWalletRepository().createWallets(cardId, wallets);
  },
};

export const useRecoverWalletsUseCase = () => useCase;
