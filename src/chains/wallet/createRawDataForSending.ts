/** The one way from a form to what a chain signs. */
import type { AddressEntity } from '@/coins/addressEntity';
import { getMainCoin, isEvm, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import type { WalletDTO } from '@/database/wallets/walletDTO';
import { BigNumber } from '@/utils/decimal';
import { BtcRawDataMapper } from '../bitcoin/btcRawData';
import { AdaRawDataMapper } from '../cardano/adaRawData';
import { CosmosRawDataMapper, TerraRawDataMapper } from '../cosmos/cosmosRawData';
import { EthRawDataMapper } from '../ethereum/ethRawDataMapper';
import { XrplRawDataMapper } from '../ripple/xrplRawData';
import { SolanaRawDataMapper } from '../solana/solanaRawData';
import { StellarRawDataMapper } from '../stellar/stellarRawData';
import { XtzRawDataMapper } from '../tezos/xtzRawData';
import { TonRawDataMapper } from '../ton/tonRawData';
import { TronRawDataMapper } from '../tron/tronRawData';
import type { RawData, TxFee, TxOrigin } from './rawData';
import { DefaultRawDataMapper, type SendData } from './sendData';

export interface SendingInput {
  coinType: CoinType;
  /** In units of the coin type. */
  amount: BigNumber | string;
  selectedAddress: AddressEntity;
  toAddress: string;
  walletEntity: Pick<WalletDTO, 'symbol' | 'decimals'>;
  memoOrTag?: string | number;
  /**
   * May be partial; mappers receive it under the name `estimatedFee`.
   */
  fee?: Partial<TxFee>;
  /** Whether the recipient's account exists (Solana), or the sender's key is published (Tezos). */
  isRevealed?: boolean;
  excludeInscription?: boolean;
  isMax?: boolean;
  txOrigin?: TxOrigin;
}

/**
 * What single chains need beyond the common form. These fields reach the mappers through the rest
 * spread in `createRawDataForSending`.
 */
type ChainSendData = SendData & Pick<SendingInput, 'isRevealed' | 'excludeInscription' | 'txOrigin'>;
type Map = (sendData: ChainSendData) => RawData;

const mapEvm: Map = sendData =>
  isToken(sendData.coinType)
    ? EthRawDataMapper.mapTokenRawDataFromSendData(sendData)
    : EthRawDataMapper.mapCoinRawDataFromSendData(sendData);

const mapSolana: Map = sendData =>
  isToken(sendData.coinType)
    ? SolanaRawDataMapper.mapTokenRawDataFromSendData(sendData)
    : SolanaRawDataMapper.mapCoinRawDataFromSendData(sendData);

const BITCOIN_FAMILY = [
  CoinType.BTC,
  CoinType.BTC49,
  CoinType.BTC84,
  CoinType.BTC86,
  CoinType.LTC,
  CoinType.BCH,
  CoinType.DOGE,
];

/**
 * Keyed by main coin, so tokens are found through their chain. The spread of `Object.fromEntries`
 * has a string index, which lets the compiler accept a table without every coin type: a chain left
 * out here raises no type error and takes the fallback below. The methods are stored unbound and
 * run without their class as `this`.
 */
const MAPPERS: Readonly<Record<CoinType, Map>> = {
  ...Object.fromEntries(BITCOIN_FAMILY.map(coinType => [coinType, BtcRawDataMapper.mapRawDataFromSendData])),
  [CoinType.SOL]: mapSolana,
  [CoinType.TON]: TonRawDataMapper.mapCoinRawDataFromSendData,
  [CoinType.TRX]: TronRawDataMapper.mapRawDataFromSendData,
  [CoinType.ADA]: AdaRawDataMapper.mapRawDataFromSendData,
  [CoinType.XLM]: StellarRawDataMapper.mapRawDataFromSendData,
  [CoinType.KAU]: StellarRawDataMapper.mapRawDataFromSendData,
  [CoinType.KAG]: StellarRawDataMapper.mapRawDataFromSendData,
  [CoinType.XTZ]: XtzRawDataMapper.mapRawDataFromSendData,
  [CoinType.XRP]: XrplRawDataMapper.mapRawDataFromSendData,
  [CoinType.ATOM]: CosmosRawDataMapper.mapCoinRawDataFromSendData,
  [CoinType.LUNA]: TerraRawDataMapper.mapCoinRawDataFromSendData,
  [CoinType.LUNC]: TerraRawDataMapper.mapCoinRawDataFromSendData,
};

/**
 * Picks the mapper by the main coin, but hands on the coin type as given. For a token on an EVM
 * chain without an entry in the table, the main coin leads to `mapEvm`, which then sees the
 * token's own type and takes the token branch.
 */
export function createRawDataForSending({ amount, walletEntity, fee, ...rest }: SendingInput): RawData {
  const { symbol, decimals } = walletEntity;
  // Without an argument, `toFixed` writes plain digits, so 0.00000001 doesn't turn into 1e-8. A
  // string passes through unchanged.
  const text = amount instanceof BigNumber ? amount.toFixed() : amount;
  const sendData = { ...rest, amount: text, estimatedFee: fee, symbol, decimals };
  const mainCoinType = getMainCoin(rest.coinType);
  // The table goes first: an EVM chain listed there would use its own entry instead of `mapEvm`.
  // Whatever is neither listed nor EVM gets the default mapper.
  const map =
    MAPPERS[mainCoinType] ?? (isEvm(mainCoinType) ? mapEvm : DefaultRawDataMapper.mapRawDataFromSendData);
  return map(sendData);
}
