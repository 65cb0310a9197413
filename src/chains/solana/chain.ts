/*
 * Gives the wallet what is particular to SOL and its tokens: checking addresses, turning a
 * transfer into raw data and looking up recipients. The two lookups ask a node and import their
 * modules when called.
 */
import { base58 } from '@scure/base';
import { isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import type { Chains } from '../wallet/chain';
import { SolanaRawDataMapper } from './solanaRawData';

/** 32 bytes: a public key or a program-derived address. */
function isSolanaAddress(address: string): boolean {
  try {
    return base58.decode(address).length === 32;
  } catch {
    // Decoding throws for characters outside the base58 alphabet, such as 0 or l.
    return false;
  }
}

export const solana: Chains = {
  [CoinType.SOL]: {
    isAddress: isSolanaAddress,
    nobody: '11111111111111111111111111111111',
    mapTransfer: sendData =>
      isToken(sendData.coinType)
        ? SolanaRawDataMapper.mapTokenRawDataFromSendData(sendData)
        : SolanaRawDataMapper.mapCoinRawDataFromSendData(sendData),
    namesItsToken: true,
    async findDoubt(coinType, address) {
      // With tokens, such a recipient is refused when the fee is estimated.
      if (isToken(coinType)) return undefined;
      const { belongsToProgram } = await import('./recipientAccount');
      // An address without an account raises no doubt, because belongsToProgram is false for it.
      return (await belongsToProgram(address)) ? 'contract' : undefined;
    },
    async findTokenAccount(tokenCoinType, owner) {
      const { findTokenAccount } = await import('./tokenAccounts');
      return findTokenAccount(tokenCoinType, owner);
    },
  },
};
