/*
 * Decodes a signed Cosmos transaction and puts what it says beside what was requested. The request
 * is built into a message a second time, so that both sides can be compared as encoded bytes. In
 * each pair of the result the signed value comes first and the expected one second; the pairs are
 * returned without being judged here.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { base64 } from '@scure/base';
import { AuthInfo, Fee, TxBody, TxRaw } from 'coin-packages/cosmos/codec';
import { messages } from 'coin-packages/cosmos/transaction';
import { getFeeCoinType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { moveDecimal, toWholeUnits } from '@/coins/units';
import type { ReadBack } from '../wallet/readBack';
import { CosmosDataType, type CosmosRawData, CosmosRawDataUtils } from './cosmosRawData';
import { getDenomInfo } from './cosmosSdkAdapter';
import { CosmosEcosystemDecimals, requireMember } from './members';

const DENOMS: Readonly<Record<CoinType, string>> = { [CoinType.ATOM]: 'uatom', [CoinType.CROORG]: 'basecro' };
/**
 * The table goes first; getDenomInfo is asked only for coin types that it lacks.
 */
const denomOf = (coinType: CoinType) => DENOMS[coinType] ?? getDenomInfo(coinType).unit;

function toMessage(rawData: CosmosRawData, units: string) {
  // Raw data without a type count as a transfer.
  const { dataType = CosmosDataType.transfer, coinType, fromAddress, toAddress } = rawData;
  const denom = denomOf(coinType);
  switch (dataType as CosmosDataType) {
    case CosmosDataType.transfer:
      return messages.send(fromAddress, toAddress, [denom, units]);
    case CosmosDataType.delegate:
      return messages.delegate(fromAddress, toAddress, denom, units);
    case CosmosDataType.undelegate:
      return messages.undelegate(fromAddress, toAddress, denom, units);
    case CosmosDataType.withdraw:
      // Names no amount or denomination, unlike the other three messages.
      return messages.withdraw(fromAddress, toAddress);
  }
}

export function readBack(rawData: CosmosRawData, signed: string): ReadBack {
  const { coinType, memoOrTag = '' } = rawData;
  const decimals = CosmosEcosystemDecimals[requireMember(coinType)];
  // Missing parts are read as empty bytes, so they show up as pairs that differ and not as a
  // failure to decode.
  const { body_bytes = new Uint8Array(), auth_info_bytes = new Uint8Array() } = TxRaw.decode(
    base64.decode(signed),
  );
  // Only the first message is compared in full. Further messages, like further fee coins below,
  // are counted in "more": one extra message gives [1, 0], which differs from the expected 0.
  const { messages: [message, ...others] = [], memo = '' } = TxBody.decode(body_bytes);
  const { amount: [fee, ...otherFees] = [] } = Fee.decode(
    AuthInfo.decode(auth_info_bytes).fee ?? new Uint8Array(),
  );
  const units = toWholeUnits(CosmosRawDataUtils.getTxAmount(rawData) ?? '', decimals);
  const { type_url, value } = toMessage(rawData, units);
  // The fee is in whole coins: 5000 units with 6 decimals are 0.005.
  return {
    fee: moveDecimal(fee?.amount ?? 'unknown', -decimals),
    said: {
      kind: [message?.type_url, type_url],
      message: [message && bytesToHex(message.value), bytesToHex(value)],
      // An empty memo is a space on some chains.
      memo: [memo.trim(), String(memoOrTag).trim()],
      feeCoin: [fee?.denom, denomOf(getFeeCoinType(coinType))],
      more: [others.length + otherFees.length, 0],
    },
  };
}
