import { sha256 } from '@noble/hashes/sha2.js';
import { base58, base58xrp, createBase58check } from '@scure/base';
import { addressIndexToKeyId } from 'card-sdk/tx/keyId';
import { Network } from 'ethers';
import { describe, expect, test } from 'vitest';
import { findChain } from '@/chains/chains';
import {
  getApiCoinSymbol,
  getApiTokenSymbol,
  getCoinSymbolForApi,
  getCoinTypeForCryptoCurrencyApi,
  getCoinTypeFromTokenInfoNetwork,
  getTokenInfoNetwork,
} from './backendSymbols';
import { TokenInfoNetwork } from './backendSymbols.table';
import { COIN_MAP } from './coinConfig';
import { getMainCoin, getTokenAddress, getTokenType, isAddressSameAsEth, isEvm, isToken } from './coinType';
import { CoinType } from './coinType.table';
import { createCustomEvmDTO, parseNetworkRequest } from './customEvm';
import { getChainIdByCoinType, getEvmMainCoinTypes, parseChainId } from './evmChains';
import { EVM_CHAIN_MAP } from './evmChains.table';
import {
  AddCoinPageNetworkChips,
  getNetworkChipCoinType,
  StakingSupport,
  Web3BrowserSupportedCoinTypes,
} from './featureCoins';
import { extractCoinCodeFromKeyId, getAddrIndexInDecimals, getMainCoinKeyId } from './keyId';
import { CryptoExchangeGqlNetworkMap } from './swapNetworks.table';
import { getTokenId, parseAdaTokenParts, parseXrpTokenCoinType } from './tokenId';
import { createTokenMapFromSdk, getTokenItemFromMap, getTokenMapValues, isTerraStableCoin } from './tokenMap';

/**
 * Read while the module loads, because test.each needs its rows before any test runs.
 */
const mainCoins = Object.keys(COIN_MAP);
const tokens = getTokenMapValues();

describe('every main coin', () => {
  test('is named in CoinType, and every coin named there has its facts', () => {
    // Sorting makes the order of the tables irrelevant, but duplicates still count: two names in
    // CoinType with the same value would fail here.
    const named = Object.values(CoinType).filter(value => !isToken(value));
    expect([...mainCoins].sort()).toEqual(named.sort());
  });

  test('belongs to a chain', () => {
    expect(mainCoins.filter(coinType => !findChain(coinType))).toEqual([]);
  });

  test.each(mainCoins)('%s is found by its other names, and the other way round', coinType => {
    // 300 doesn't fit into one byte: an index cut to its low byte would come back as 44.
    const keyId = addressIndexToKeyId(coinType, 300);
    expect([extractCoinCodeFromKeyId(keyId), getAddrIndexInDecimals(keyId)]).toEqual([coinType, 300]);

    const chip = getNetworkChipCoinType(coinType);
    // Chips are compared instead of coin types, because all types of Bitcoin share the chip BTC
    // and needn't survive the way through the symbol.
    expect(getNetworkChipCoinType(getCoinTypeForCryptoCurrencyApi(getApiCoinSymbol(coinType)))).toBe(chip);
    expect(CryptoExchangeGqlNetworkMap[coinType]).toBeTruthy();
    if (!COIN_MAP[coinType]?.isTestnet) expect(AddCoinPageNetworkChips.UVO).toContain(chip);

    const chainId = getChainIdByCoinType(coinType);
    // Works in both directions: an EVM coin without a chain ID fails, and so does another coin
    // that has one.
    expect(chainId !== undefined).toBe(isEvm(coinType));
    if (chainId) expect(EVM_CHAIN_MAP[chainId]?.coinType).toBe(coinType);
  });
});

test('EVM chains have their published numbers', () => {
  // The keys are names that ethers knows, since Network.from throws for others. The expected
  // numbers thus come from outside our table, and a mistyped chain ID can't confirm itself.
  const published = {
    mainnet: CoinType.ETH,
    classic: CoinType.ETC,
    optimism: CoinType.OETH,
    bnb: CoinType.BSC,
    matic: CoinType.MATIC,
    base: CoinType.BASE,
    arbitrum: CoinType.ARETH,
    linea: CoinType.LINEA,
    'arbitrum-sepolia': CoinType.ARETH_SEPOLIA,
  };
  for (const [name, coinType] of Object.entries(published)) {
    expect(getChainIdByCoinType(coinType)).toBe(Number(Network.from(name).chainId));
  }
  expect(['0x89', '137', 137].map(parseChainId)).toEqual([137, 137, 137]);
  // The whole text must be a number. parseInt would read 137 from "137abc", and Number would turn
  // the empty text into 0.
  expect(['137abc', '0x', ''].map(parseChainId)).toEqual([Number.NaN, Number.NaN, Number.NaN]);
  expect(getEvmMainCoinTypes()).not.toContain(CoinType.ARETH_SEPOLIA);
  expect(getEvmMainCoinTypes(true)).toContain(CoinType.ARETH_SEPOLIA);
});

test('web pages reach every EVM chain, also those that people had added before they became official', () => {
  const reached = Web3BrowserSupportedCoinTypes.Uvo;
  // The exact list is expected, so a new EVM chain that the browser list lacks shows up here by
  // its coin type. The test also fails once ETC is added to that list.
  expect(getEvmMainCoinTypes().filter(coinType => !reached.includes(coinType))).toEqual([CoinType.ETC]);
});

describe('official tokens', () => {
  test('are found by any spelling, and lead back to their chain and contract', () => {
    for (const token of tokens) {
      // toBe demands the very object from the map, not an equal copy.
      expect(getTokenItemFromMap(token.coinType.toUpperCase())).toBe(token);
      expect(getMainCoin(token.coinType)).toBe(token.mainCoinType);
      // The type rebuilt from chain and contract must match to the letter, because token types
      // serve as keys.
      expect(getTokenType(token.mainCoinType, getTokenAddress(token.coinType))).toBe(token.coinType);
      expect(getMainCoinKeyId(addressIndexToKeyId(token.coinType, 7))).toBe(
        addressIndexToKeyId(token.mainCoinType, 7),
      );
    }
  });

  test('include every token that the application names', () => {
    // Values that end with a colon are prefixes from which token types are built, so no token can
    // be found for them.
    const named = Object.values(CoinType).filter(value => isToken(value) && !value.endsWith(':'));
    expect(named.filter(coinType => !getTokenItemFromMap(coinType))).toEqual([]);
  });

  test('have addresses of their chain', () => {
    const isAddress: Record<string, (id: string) => boolean> = {
      // The version byte 0x41 marks TRON addresses. Decoding also verifies the checksum and throws
      // if it is wrong, which fails the test as well.
      [CoinType.TRX]: id => createBase58check(sha256).decode(id)[0] === 0x41,
      [CoinType.SOL]: id => base58.decode(id).length === 32,
      // The currency takes 40 hex digits and the dot one more character, so the issuer starts at
      // 41. Its 25 bytes are a type byte, 20 bytes of account ID and 4 of checksum.
      [CoinType.XRP]: id => /^[\dA-F]{40}\.r/.test(id) && base58xrp.decode(id.slice(41)).length === 25,
    };
    for (const { coinType, mainCoinType } of tokens) {
      // EVM contracts must be in lower case, so an address in mixed-case checksum form fails.
      // Chains without a rule above pass unchecked.
      const check = isEvm(mainCoinType)
        ? (id: string) => /^0x[\da-f]{40}$/.test(id)
        : (isAddress[mainCoinType] ?? (() => true));
      expect(check(getTokenAddress(coinType)), coinType).toBe(true);
    }
  });

  test('whose contracts differ only in case are one, the later', () => {
    const row = { name: 'Tether USD', symbol: 'OLD', unit: '6', signature: 'aa' };
    // Both rows end up under the type C2:0xabcd, where the second replaces the first. The unit "6"
    // comes out as the number 6.
    const map = createTokenMapFromSdk(CoinType.ETH, {
      tokenTypePrefix: CoinType.ETH_PREFIX,
      sdkTokenType: [
        { ...row, contractAddress: '0xABCD' },
        { ...row, contractAddress: '0xabcd', symbol: 'NEW' },
      ],
    });
    expect(Object.values(map)).toMatchObject([{ coinType: 'C2:0xabcd', symbol: 'NEW', decimals: 6 }]);
  });
});

// Native coins of Terra have an ID too, while ETH has none and gives null. Only the first colon
// separates chain and ID: the Sui type keeps its later ones.
test.each([
  [CoinType.LUNA, 'luna'],
  [CoinType.LUNC, 'luna'],
  ['LUNC:usd', 'usd'],
  [CoinType.ETH, null],
  [CoinType.BTC_OMNI, 'USDT'],
  [CoinType.TRX_USDT, 'TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t'],
  ['SUI:0x2::usdc::USDC', '0x2::usdc::USDC'],
])('the backend knows %s by the token ID %s', (coinType, tokenId) => {
  expect(getTokenId(coinType)).toBe(tokenId);
});

test('an empty token ID is refused', () => {
  expect(() => getTokenId('TRX:')).toThrow('tokenId not found');
});

test('token IDs come apart by the rules of their chain', () => {
  expect(parseXrpTokenCoinType(CoinType.XRP_RLUSD)).toEqual({
    currency: '524C555344000000000000000000000000000000',
    issuer: 'rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5De',
  });
  // A Cardano policy ID has 28 bytes, here 56 hex digits. No separator follows, so the asset name
  // is whatever comes after them.
  const policyId = 'ab'.repeat(28);
  expect(parseAdaTokenParts(`ADA:${policyId}4e4654`)).toEqual({ policyId, assetName: '4e4654' });
  expect([isTerraStableCoin('LUNC:usd'), isTerraStableCoin('LUNC:terra1abc')]).toEqual([true, false]);
});

test('the backend’s name of a chain is also found for its token types', () => {
  expect(['C2', 'MATIC', CoinType.ETH_USDT].map(getCoinSymbolForApi)).toEqual(['ETH', 'MATIC', 'ETH']);
  expect(['C2', 'SOL'].map(getApiTokenSymbol)).toEqual(['ETH', 'SPL_SOLANA']);
  // A network added by the user has no name at the backend. That gives undefined, whereas an
  // unknown currency name throws.
  expect(getCoinSymbolForApi('CustomEvm=5')).toBeUndefined();
  expect(getCoinTypeForCryptoCurrencyApi('btc')).toBe(CoinType.BTC);
  expect(() => getCoinTypeForCryptoCurrencyApi('DOLLAR')).toThrow('cryptoCurrency=DOLLAR');
});

test('the backend searches tokens on the chosen chain', () => {
  for (const network of Object.values(TokenInfoNetwork)) {
    // Goes from network to coin type, on to a token type and back. The contract is arbitrary, as
    // only the chain decides.
    expect(getTokenInfoNetwork(getTokenType(getCoinTypeFromTokenInfoNetwork(network), '0x1'))).toBe(network);
  }
  expect(() => getTokenInfoNetwork(CoinType.BTC)).toThrow('not supported coinType: 00');
});

test('only coins with the key of Ethereum share its address', () => {
  // MetaMaskSupportedCoinTypes lacks the same three: its filter removes FLR and SGB, and ETC isn't
  // among DAPP_CHAINS.
  const others = mainCoins.filter(coinType => isEvm(coinType) && !isAddressSameAsEth(coinType));
  expect(others.sort()).toEqual([CoinType.ETC, CoinType.FLR, CoinType.SGB].sort());
  expect(isAddressSameAsEth('CustomEvm=5:0xabc')).toBe(true);
});

test('tracking has a name for every coin of partner staking', () => {
  for (const coinType of StakingSupport.NEW_STAKE) {
    // XRP is matched by main coin, which lets its tokens through as well. On EVM chains only
    // tokens pass: ETH itself would fail.
    const isKnown = coinType === CoinType.BTC86 || getMainCoin(coinType) === CoinType.XRP;
    expect(isKnown || (isToken(coinType) && isEvm(coinType))).toBe(true);
  }
});

describe('a custom network', () => {
  // The second row shows how relative URLs resolve: "tx" replaces the last part "chain", while the
  // empty path keeps it. Without a scheme the URL can't be parsed, which gives empty texts instead
  // of an error.
  test.each([
    ['https://scan.example/', 'https://scan.example/', 'https://scan.example/tx/'],
    ['https://scan.example/chain', 'https://scan.example/chain/', 'https://scan.example/tx/'],
    [undefined, '', ''],
    ['scan.example', '', ''],
  ])('with the explorer %s', (explorerUrl, base, tx) => {
    const dto = createCustomEvmDTO({ chainId: 5, name: 'Five', symbol: 'V', explorerUrl });
    expect(dto).toMatchObject({ coinType: 'CustomEvm=5', explorerUrl: base, explorerTxUrl: tx });
  });

  // 0x1389 is 5001, which is no official chain. The tests below change single fields of this valid
  // request.
  const request = { networkName: 'Five', chainId: '0x1389', rpcUrl: 'https://node.example/key', symbol: 'V' };

  test('is read from a web page’s request', () => {
    const network = { chainId: 5001, name: 'Five', symbol: 'V', rpcUrl: request.rpcUrl };
    expect(parseNetworkRequest({ ...request, explorer: 'javascript:alert(1)' })).toEqual(network);
    expect(parseNetworkRequest({ ...request, chainId: '5001' })).toEqual(network);
  });

  test('keeps its form when its chain has become an official one: its node may have to be replaced', () => {
    // 61 is Ethereum Classic. Editing lifts only the check for official chains; the other checks
    // still apply.
    const classic = { ...request, chainId: '61' };
    expect(() => parseNetworkRequest(classic)).toThrow('officialChain');
    expect(parseNetworkRequest(classic, true)).toMatchObject({ chainId: 61, rpcUrl: request.rpcUrl });
  });

  // Each row spoils one field. 9007199254740992 is 2^53, the first integer beyond the safe range,
  // and 0x1 is Ethereum. "Ethereum (new)" is refused because the part in parentheses is removed
  // before names are compared.
  test.each([
    { chainId: 'five' },
    { chainId: '' },
    { chainId: '0' },
    { chainId: '1.5' },
    { chainId: '9007199254740992' },
    { chainId: '0x1' },
    { rpcUrl: 'node.example' },
    { rpcUrl: 'file:///etc/hosts' },
    { symbol: ' ' },
    { networkName: '' },
    { networkName: 'ethereum' },
    { networkName: 'Ethereum (new)' },
  ])('is refused with %o', change => {
    expect(() => parseNetworkRequest({ ...request, ...change })).toThrow();
  });
});
