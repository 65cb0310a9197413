import { isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import type { ChainAccount, Chains } from '../wallet/chain';
import type { SendData } from '../wallet/sendData';
import { isEvmAddress, toEvmAddress } from './address';
import { EthRawDataMapper } from './ethRawDataMapper';

const withKeyAt = (path: string) => ({
  isAddress: isEvmAddress,
  account: { path, toAddress: toEvmAddress },
  mapTransfer: (sendData: SendData) =>
    isToken(sendData.coinType)
      ? EthRawDataMapper.mapTokenRawDataFromSendData(sendData)
      : EthRawDataMapper.mapCoinRawDataFromSendData(sendData),
});

const ETHEREUM = withKeyAt("m/44'/60'/0'");

/** EVM chains without an entry here, custom networks included, are treated like Ethereum. */
export const ethereum: Chains = {
  [CoinType.ETH]: ETHEREUM,
  [CoinType.ETC]: withKeyAt("m/44'/61'/0'"),
  // On cards, Flare and Songbird share one key.
  [CoinType.FLR]: withKeyAt("m/44'/554'/0'"),
  [CoinType.SGB]: withKeyAt("m/44'/554'/0'"),
};

export const findEvmAccount = (mainCoinType: CoinType): ChainAccount =>
  ethereum[mainCoinType]?.account ?? ETHEREUM.account;
