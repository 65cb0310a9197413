import ATOM, { TX_TYPE } from 'coin-packages/cosmos/atom';
import type { CosmosCoin, CosmosRequest } from 'coin-packages/cosmos/cosmosCoin';
import CRO from 'coin-packages/cryptoorg/cro';
import Terra, { DENOMTYPE, DENOMTYPE_CLASSIC, type Denomination } from 'coin-packages/terra/terra';
import { getFeeCoinType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getAddrIndexInDecimals } from '@/coins/keyId';
import { moveDecimal } from '@/coins/units';
import type { QDFlowType } from '@/utils/cardId';
import { CardAccountSdkAdapter } from '../wallet/cardAccountSdkAdapter';
import { createSignTxData } from '../wallet/cardCoins';
import type { ChainAccount } from '../wallet/chain';
import {
  CosmosDataType,
  type CosmosRawData,
  CosmosRawDataUtils,
  type CosmosSignRequest,
} from './cosmosRawData';
import { CosmosEcosystemDecimals, CosmosEcosystemMember, chainIdFactory, requireMember } from './members';

/** Text for text: no amount is rounded, and a fraction of the smallest unit is none. */
export function toBaseUnit(amount: string, decimals: number): string {
  const units = moveDecimal(amount || '0', decimals);
  if (!/^\d+$/.test(units)) throw new Error(`${amount} is not a whole number of the smallest unit`);
  return units;
}

const NAME = 'CosmosSdkTransactionMapper.mapSdkTransaction';

/** What all kinds of requests have, checked before a card is asked. */
function toCommon(rawData: CosmosRawData) {
  const { fee, memoOrTag } = rawData;
  if (!fee) throw new Error(`${NAME} fee not found.`);
  if (!fee.amount) throw new Error(`${NAME} feeAmount not found.`);
  const amount = CosmosRawDataUtils.getTxAmount(rawData);
  if (!amount) throw new Error(`${NAME} txAmount not found.`);
  const { gas, accountNumber, sequence } = fee;
  if (!gas || !accountNumber || !sequence) throw new Error(`${NAME} the fee is not estimated.`);
  return { amount, feeAmount: fee.amount, gas, accountNumber, sequence, memo: String(memoOrTag ?? '') };
}

const TX_TYPES: Readonly<Record<string, TX_TYPE>> = {
  [CosmosDataType.transfer]: TX_TYPE.SEND,
  [CosmosDataType.delegate]: TX_TYPE.DELEGATE,
  [CosmosDataType.undelegate]: TX_TYPE.UNDELEGATE,
  [CosmosDataType.withdraw]: TX_TYPE.WITHDRAW,
};

function mapSdkTransaction(rawData: CosmosRawData, member: CosmosEcosystemMember): CosmosRequest {
  const { amount, feeAmount, ...common } = toCommon(rawData);
  const decimals = CosmosEcosystemDecimals[member];
  const { dataType = CosmosDataType.transfer, fromAddress, toAddress } = rawData;
  const parties =
    dataType === CosmosDataType.transfer
      ? { fromAddress, toAddress }
      : { delegatorAddress: fromAddress, validatorAddress: toAddress };
  return {
    ...common,
    ...parties,
    chainId: chainIdFactory(member),
    feeAmount: toBaseUnit(feeAmount, decimals),
    amount: toBaseUnit(amount, decimals),
  };
}

/** Has a Uvo or Ro card sign for the Cosmos Hub or Crypto.org. */
export class CosmosSdkAdapter extends CardAccountSdkAdapter<CosmosCoin> {
  readonly #member = requireMember(this.mainCoinType);

  constructor(flow: QDFlowType, mainCoinType: CoinType, account: ChainAccount) {
    super(mainCoinType, flow, account, mainCoinType === CoinType.ATOM ? new ATOM() : new CRO());
  }

  async signData({ rawData, ...callbacks }: CosmosSignRequest): Promise<string> {
    const txType = TX_TYPES[rawData.dataType ?? CosmosDataType.transfer];
    if (!txType) throw new Error('CosmosSdkAdapter.signData only support signTransfer & signDelegation now.');
    const transaction = mapSdkTransaction(rawData, this.#member);
    const keyId = await this.getFromAddressKeyId(rawData.fromAddress);
    const request = await createSignTxData(getAddrIndexInDecimals(keyId), callbacks);
    return this.sdkUvo.signTransaction({ ...request, transaction, txType });
  }
}

/** A token of Terra Classic follows a currency: "krw" is the coin that cards call KRTC. */
export function getDenomInfo(coinType: CoinType): Denomination {
  if (coinType === CoinType.LUNA) return DENOMTYPE.LUNA;
  const [, currency] = coinType.split(':');
  if (currency === undefined) return DENOMTYPE_CLASSIC.LUNC;
  const found = Object.values(DENOMTYPE_CLASSIC).find(({ unit }) => unit === `u${currency}`);
  if (!found || currency === 'luna') throw new Error(`/getDenomInfo Unknown coinType:${coinType}`);
  return found;
}

/** What the chain's own wallets write where there is no memo. */
const EMPTY_MEMO = ' ';

/** Has a Uvo or Ro card sign for Terra or Terra Classic. */
export class TerraSdkAdapter extends CardAccountSdkAdapter<Terra> {
  constructor(mainCoinType: CoinType, flow: QDFlowType, account: ChainAccount) {
    super(mainCoinType, flow, account, new Terra());
  }

  async signData({ rawData, ...callbacks }: CosmosSignRequest): Promise<string> {
    const { coinType, fromAddress, toAddress } = rawData;
    const { amount, feeAmount, gas, memo, ...counters } = toCommon(rawData);
    const decimals = CosmosEcosystemDecimals[CosmosEcosystemMember.TERRA];
    const keyId = await this.getFromAddressKeyId(fromAddress);
    const request = await createSignTxData(getAddrIndexInDecimals(keyId), callbacks);
    return this.sdkUvo.signTransferTransaction({
      ...request,
      transaction: {
        ...counters,
        chainId: chainIdFactory(requireMember(coinType)),
        memo: memo || EMPTY_MEMO,
        fromAddress,
        toAddress,
        coin: { amount: toBaseUnit(amount, decimals), denom: getDenomInfo(coinType) },
        fee: {
          amount: toBaseUnit(feeAmount, decimals),
          gas_limit: gas,
          denom: getDenomInfo(getFeeCoinType(coinType)),
        },
      },
    });
  }
}
