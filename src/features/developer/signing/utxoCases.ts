/** Payments to the sender's own address with any number of made-up outputs. */
import { bytesToHex } from '@noble/hashes/utils.js';
import { payToAddrScript } from 'coin-packages/kaspa/address';
import { addressToOutScript } from 'coin-packages/zcash/address';
import type { BtcRawData } from '@/chains/bitcoin/btcRawData';
import { requireUtxoCoin } from '@/chains/bitcoin/utxoCoins';
import { AdaDataType, type AdaFee, type AdaRawData } from '@/chains/cardano/adaRawData';
import { TxOrigin } from '@/chains/wallet/rawData';
import { fetchConsensus, getExpiryHeight } from '@/chains/zcash/zcashTransfer';
import type { ZecRawData } from '@/chains/zcash/zecRawData';
import type { AddressEntity } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { moveDecimal } from '@/coins/units';
import { getSymbol } from '@/services/coins/coinLookup';
import { BigNumber } from '@/utils/decimal';
import { buildFakeTxId, buildFakeUtxos, type SigningTestCase } from './signingTestCase';

/** In the smallest unit. `utxoValue` is for each output, the others for the whole payment. */
interface Amounts {
  utxoValue: string;
  fee: string;
  /**
   * Never passed on as such. It just lowers the amount, so that the inputs exceed amount plus fee
   * by this much.
   */
  change: string;
}

const toSelf = ({ index, address }: AddressEntity) => ({
  index,
  fromAddress: address,
  toAddress: address,
  isRehearsal: true,
});

/**
 * Inputs less fee and change, moved by eight decimals to whole coins. Ten inputs of 100000 with a
 * fee of 10000 and change of 40000 give 950000, thus '0.0095'. toFixed keeps BigNumber from
 * writing an exponent. The count must be large enough to cover fee and change, or the result is
 * negative.
 */
const amountOf = (count: number, { utxoValue, fee, change }: Amounts): string =>
  moveDecimal(new BigNumber(utxoValue).times(count).minus(fee).minus(change).toFixed(), -8);

/** Marks the outputs as selected by the user. Otherwise the wallet would select from its real ones. */
function buildUtxoRawData(
  coinType: CoinType,
  address: AddressEntity,
  count: number,
  scriptHex: string,
  amounts: Amounts,
): BtcRawData {
  // The same list is given as available and as selected outputs. Amount and outputs come from the
  // same count and value, so the inputs cover amount, fee and change exactly.
  const utxos = buildFakeUtxos(count, address, scriptHex, amounts.utxoValue);
  return {
    ...toSelf(address),
    coinType,
    fromAddresses: [address.address],
    amount: amountOf(count, amounts),
    fee: {
      amount: moveDecimal(amounts.fee, -8),
      symbol: getSymbol(coinType),
      utxos,
      selectedUtxos: utxos,
      feeRate: '1',
    },
    isUsdtOmni: false,
    excludeInscription: true,
    txOrigin: TxOrigin.UserTransfer,
  };
}

export const buildBtcFamilyRawData = buildUtxoRawData;

/** The fee is enough for the largest transaction. */
const KASPA = { utxoValue: '100000000', fee: '10000000', change: '40000000' };

/**
 * Kaspa has its own address format, so its own package makes the script. Everything else takes the
 * same path as the Bitcoin family, including the shift by eight decimals.
 */
export const buildKasRawData = (address: AddressEntity, count: number): BtcRawData =>
  buildUtxoRawData(CoinType.KAS, address, count, bytesToHex(payToAddrScript(address.address)), KASPA);

const toP2pkhScriptHexFromZecAddress = (address: string): string =>
  bytesToHex(addressToOutScript(address).outScript);

/**
 * The fee is written a second time in buildZecRawData, as '0.0001' in whole coins. Change both
 * together, or the amount no longer fits the displayed fee.
 */
const ZCASH = { utxoValue: '100000', fee: '10000', change: '40000' };

export async function buildZecRawData(address: AddressEntity, count: number): Promise<ZecRawData> {
  // The outputs carry the script of the sender's own address, so the sender's key is the one that
  // can sign for them.
  const script = toP2pkhScriptHexFromZecAddress(address.address);
  // Zcash signatures commit to the consensus branch, so the branch ID can't be made up like the
  // outputs. If this call fails, the case can't be built.
  const consensus = await fetchConsensus();
  return {
    ...toSelf(address),
    coinType: CoinType.ZEC,
    amount: amountOf(count, ZCASH),
    fee: {
      amount: '0.0001',
      symbol: 'ZEC',
      utxos: buildFakeUtxos(count, address, script, ZCASH.utxoValue),
      branchId: consensus.branchId,
      expiryHeight: getExpiryHeight(consensus),
    },
  };
}

/**
 * Values are in whole ADA here, so no decimals are moved. Ten inputs give 20 − 1.5 = 18.5. The 1.5
 * leaves room for fee and change, as the request names no fee amount.
 */
export function buildAdaRawData(address: AddressEntity, count: number): AdaRawData {
  const utxos: AdaFee['utxos'] = Array.from({ length: count }, (_, index) => ({
    address: address.address,
    txId: buildFakeTxId(index + 1),
    output_no: '0',
    value: '2',
  }));
  return {
    ...toSelf(address),
    coinType: CoinType.ADA,
    fromAddressKeyId: address.keyId,
    amount: new BigNumber(count).times(2).minus(1.5).toFixed(),
    fee: { utxos },
    dataType: AdaDataType.transfer,
    isMax: false,
  };
}

/**
 * With eight decimals, each input is worth 0.001, the fee is 0.0001 and the change 0.0004.
 */
const SMALL = { utxoValue: '100000', fee: '10000', change: '40000' };

/** For coins with several address types, the title names the type. */
const BITCOIN_FAMILY: [coinType: CoinType, title: string, amounts: Amounts][] = [
  [CoinType.BTC, 'Bitcoin', SMALL],
  [CoinType.BTC49, 'Bitcoin, nested SegWit', SMALL],
  [CoinType.BTC84, 'Bitcoin, native SegWit', SMALL],
  [CoinType.BTC86, 'Bitcoin, Taproot', SMALL],
  [CoinType.LTC, 'Litecoin', SMALL],
  [CoinType.BCH, 'Bitcoin Cash', SMALL],
  // For Dogecoin, amounts below 0.01 are dust.
  [CoinType.DOGE, 'Dogecoin', { utxoValue: '100000000', fee: '10000000', change: '40000000' }],
];

/**
 * Makes the number typed on the screen the count of inputs for each of these cases.
 */
const ofInputs = { paramLabel: 'Inputs', defaultParam: 10 };

export const utxoCases: SigningTestCase[] = [
  ...BITCOIN_FAMILY.map(([coinType, title, amounts]) => ({
    ...ofInputs,
    key: `${coinType}-utxos`,
    title,
    coinType,
    async buildRawData(address: AddressEntity, count: number) {
      // Loaded when a case is built, so that listing the cases doesn't load the Bitcoin library.
      const { bitcoin } = await import('coin-packages/utxo/library');
      // The coin's chain parameters are needed to read the address, since address formats differ
      // between these coins.
      const { outScript } = bitcoin.addressToOutScript(requireUtxoCoin(coinType).chain, address.address);
      return buildBtcFamilyRawData(coinType, address, count, bytesToHex(outScript), amounts);
    },
  })),
  {
    ...ofInputs,
    key: 'ZEC-utxos',
    title: 'Zcash',
    coinType: CoinType.ZEC,
    buildRawData: buildZecRawData,
  },
  {
    ...ofInputs,
    key: 'KAS-utxos',
    title: 'Kaspa',
    coinType: CoinType.KAS,
    buildRawData: async (...request) => buildKasRawData(...request),
  },
  {
    ...ofInputs,
    key: 'ADA-utxos',
    title: 'Cardano',
    coinType: CoinType.ADA,
    buildRawData: async (...request) => buildAdaRawData(...request),
  },
];
