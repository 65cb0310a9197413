/** Converts requests to the scanning service's format, and its results back. */
import { getMainCoin, getTokenType, isEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getChainIdByCoinType } from '@/coins/evmChains';
import { ethToWei } from '@/coins/units';
import { findCoin } from '@/services/coins/coinLookup';
import { hasKnownSymbol } from '@/services/coins/namesakes';
import {
  type BlockaidAssetChange,
  type ScanOutcome,
  type SimulateTxRequest,
  TxSimulationMethod,
} from '@/services/risk/riskInfo';
import { BigNumber } from '@/utils/decimal';
import { maskPageUrl } from '@/utils/maskUrl';
import {
  type AssetChange,
  AssetChangeType,
  type SimulateTxResult,
  TokenType,
} from '../../wallet/assetChange';
import { nameToken } from '../../wallet/coinFacts';
import { EthDataType, type EvmRawData } from '../evmRawData';

/**
 * The members call each other by the constant's name instead of `this`, so each still works when
 * it is handed on as a bare function.
 */
export const SimulateTxRequestMapper = {
  mapRequest(rawData: EvmRawData): SimulateTxRequest {
    const { coinType, dataType, dappInfo } = rawData;
    // The main coin is what counts, so a token passes or fails together with its network.
    if (!isEvm(getMainCoin(coinType)))
      throw new Error(`Blockaid API only support EVM transaction. coinType=${coinType}`);
    const { chainId, from, to, data, value } = SimulateTxRequestMapper.mapBaseEvmRawData(coinType, rawData);
    const dappUrl = maskPageUrl(dappInfo?.dappUrl ?? '');
    // Typed data is signed and not sent, so the request for it names no receiver and no value.
    if (dataType !== EthDataType.TypedData)
      return { method: TxSimulationMethod.Tx, chainId, from, to, data, value, dappUrl };
    // The raw field is checked here, as mapBaseEvmRawData has already turned missing data into
    // '0x' and `data` can't be empty any more.
    if (!rawData.data) throw new Error('mapRequest typedData is undefined');
    return { method: TxSimulationMethod.TypedData, chainId, from, data, dappUrl };
  },

  // Also feeds the trial on the wallet's own node in tryCall, where the throw for a network
  // without a chain ID ends up as "the node doesn't tell".
  mapBaseEvmRawData(coinType: CoinType, { fromAddress, toAddress, data, amount }: EvmRawData) {
    const chainId = getChainIdByCoinType(getMainCoin(coinType));
    if (!chainId) throw new Error(`mapBaseEvmRawData not support coinType=${coinType}`);
    // The amount is in whole coins and leaves as hexadecimal wei: '1.5' becomes
    // 1500000000000000000, which is 0x14d1120d7b160000. An empty or missing amount counts as 0 and
    // gives 0x0.
    const value = `0x${new BigNumber(ethToWei(amount || 0)).toString(16)}`;
    return { chainId, from: fromAddress, to: toAddress, data: data || '0x', value };
  },
};

export const SimulateTxResultMapper = {
  // Missing changes stay undefined, which says that nothing is known of them, while an empty list
  // says that nothing moves. Only the map falls back to an empty one.
  mapFromResponse(coinType: CoinType, outcome: ScanOutcome): SimulateTxResult {
    const mainCoinType = getMainCoin(coinType);
    const { assetChanges, assetChangesMap = {}, riskInfo, revertedError } = outcome;
    return {
      assetChanges:
        assetChanges && SimulateTxResultMapper.mapBlockaidAssetChanges(mainCoinType, assetChanges),
      assetChangesMap: SimulateTxResultMapper.mapBlockaidAssetChangesMap(mainCoinType, assetChangesMap),
      riskInfo,
      revertedError,
    };
  },

  mapBlockaidAssetChangesMap: (
    mainCoinType: CoinType,
    changesMap: NonNullable<ScanOutcome['assetChangesMap']>,
  ): Record<string, AssetChange[]> =>
    Object.fromEntries(
      Object.entries(changesMap).map(([address, changes]) => [
        address,
        SimulateTxResultMapper.mapBlockaidAssetChanges(mainCoinType, changes),
      ]),
    ),

  mapBlockaidAssetChanges: (
    mainCoinType: CoinType,
    changes: readonly BlockaidAssetChange[] = [],
  ): AssetChange[] =>
    changes.map(change => SimulateTxResultMapper.mapBlockaidAssetChange(mainCoinType, change)),

  // The sign of the amount becomes the direction: -900 turns into '900' with Send. BigNumber knows
  // a negative zero, so zero is ruled out separately and counts as received.
  mapBlockaidAssetChange(mainCoinType: CoinType, change: BlockaidAssetChange): AssetChange {
    const amount = new BigNumber(change.amount);
    const shared = {
      amount: amount.abs().toFixed(),
      changeType: amount.isNegative() && !amount.isZero() ? AssetChangeType.Send : AssetChangeType.Receive,
    };
    // The wallet's own symbol for the network's coin goes first, and the service's is used only if
    // the coin isn't found.
    if (change.tokenType === 'native') {
      const symbol = findCoin(mainCoinType)?.symbol ?? change.symbol;
      return { ...shared, coinType: mainCoinType, symbol, logoUrl: null, tokenType: TokenType.Coin };
    }
    const { symbol } = change;
    const coinType = getTokenType(mainCoinType, change.contractAddress ?? '');
    // Whatever is neither native nor 'erc20' is shown as a collectible, also a kind that the
    // service may add later.
    const isMoney = change.tokenType === 'erc20';
    // What comes may be 5,000 collectibles that are called "USDT".
    const isCopy = !isMoney && shared.changeType === AssetChangeType.Receive && hasKnownSymbol(symbol);
    // Money may get its address added, as in 'USDT (0x0000…a002)'. Collectibles that leave keep
    // their symbol, since they are the owner's. The picture below depends on the name being
    // unchanged, so renaming here also drops it.
    const name = isMoney ? nameToken(coinType, symbol) : isCopy ? 'NFT' : symbol;
    return {
      ...shared,
      coinType,
      symbol: name,
      // A copy has the picture, too.
      logoUrl: (name === symbol && change.iconUrl) || null,
      tokenType: isMoney ? TokenType.Coin : TokenType.NFT,
      nftId: change.nftId,
    };
  },
};
