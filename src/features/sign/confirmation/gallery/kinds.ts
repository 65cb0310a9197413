/*
 * Builds sample requests for the transaction types of seven chains, keyed by names such as 'TRX:
 * Vote'. For six of them the tables hold the fields that differ, and requestsOf adds sender, type
 * and defaults. Ethereum's are contract calls: encodeCall produces the data, and call or vaultCall
 * wraps it with displayInfo, which states the same operation in readable form. The two have to
 * agree, because the tests expect findObstacle to accept each entry and to refuse data that
 * doesn't fit. Everything is encoded at load, so a wrong method name or argument fails on import.
 */
import { Interface } from 'ethers';
import { AdaDataType, type AdaRawData } from '@/chains/cardano/adaRawData';
import { CosmosDataType, type CosmosRawData } from '@/chains/cosmos/cosmosRawData';
import { PROVISIONER_ABI, STAKING_ABI, VAULT_ABI } from '@/chains/ethereum/abis.table';
import {
  EthActionType,
  EthDataType,
  type EvmDisplayInfo,
  type EvmRawData,
} from '@/chains/ethereum/evmRawData';
import { PolkadotDataType, type PolkadotRawData } from '@/chains/polkadot/polkadotRawData';
import { type SolanaRawData, SolDataType } from '@/chains/solana/solanaRawData';
import { XtzDataType, type XtzRawData } from '@/chains/tezos/xtzRawData';
import { ResourceCode, TronDataType, type TronRawData } from '@/chains/tron/tronRawData';
import type { RawData } from '@/chains/wallet/rawData';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';

/**
 * Sender of the Ethereum requests and also the receiver inside the vault calls. The two have to be
 * the same: the tests expect a withdrawal to another receiver to be refused.
 */
export const ETH_SENDER = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const POOL = '0x1111111111111111111111111111111111111111';
export const PROVISIONER = '0x1e197f80535a282522b08fd786b23659df82b343';
export const USDC = getTokenAddress(CoinType.ETH_USDC);

/**
 * Partial lets an entry leave out what requestsOf adds. An entry's own fields are spread last and
 * win over those defaults.
 */
type Requests<DataType extends string, Data extends RawData> = Readonly<Record<DataType, Partial<Data>>>;

/** The sample requests of one chain, by type. A missing type is a compile error. */
const requestsOf = <DataType extends string, Data extends RawData>(
  name: string,
  sender: { coinType: CoinType; fromAddress: string },
  requests: Requests<DataType, Data>,
): [string, RawData][] =>
  Object.entries<Partial<Data>>(requests).map(([dataType, fields]) => [
    `${name}: ${dataType}`,
    { ...sender, toAddress: '', amount: '0', dataType, ...fields },
  ]);

const TRON_FRIEND = 'TLyqzVGLV1srkB7dToTAEqgDSfPtXRJZYH';
/**
 * A token transfer goes to the token's contract, so the recipient is in tokenTransferToAddress,
 * and its coinType replaces TRX. Amounts have a field for each purpose: unfreezeV2 with
 * unfreezeAmount is shown as "You unstake 25 TRX", while unfreeze has no amount and shows none.
 */
const tron: Requests<TronDataType, TronRawData> = {
  [TronDataType.transfer]: { toAddress: TRON_FRIEND, amount: '5' },
  [TronDataType.trc20Transfer]: {
    coinType: CoinType.TRX_USDT,
    toAddress: getTokenAddress(CoinType.TRX_USDT),
    tokenTransferToAddress: TRON_FRIEND,
    amount: '5',
  },
  [TronDataType.freeze]: { amount: '2', resourceCode: ResourceCode.ENERGY },
  [TronDataType.freezeV2]: { amount: '2', resourceCode: ResourceCode.ENERGY },
  [TronDataType.cancelUnfreeze]: {},
  [TronDataType.unfreeze]: { resourceCode: ResourceCode.ENERGY },
  [TronDataType.unfreezeV2]: { unfreezeAmount: '25', resourceCode: ResourceCode.ENERGY },
  [TronDataType.vote]: { toAddress: TRON_FRIEND, voteAmount: 2 },
  [TronDataType.reward]: { withdrawAmount: '0.5' },
  [TronDataType.withdraw]: { withdrawAmount: '25' },
};

const VOTER = 'CcaHc2L43ZWjwCHART3oZoJvHLAe9hzT2DJNUpBzoTN1';
const STAKE_ACCOUNT = '3XgnT8PZKFBSpEvFZ7mGRB6qXbsnC1UuuzvBd9Gvw1yS';
/**
 * The four empty entries consist of the shared fields alone, which leaves a title and a Type row
 * on the sheet.
 */
const solana: Requests<SolDataType, SolanaRawData> = {
  [SolDataType.transfer]: { toAddress: STAKE_ACCOUNT, amount: '2' },
  [SolDataType.delegate]: { toAddress: VOTER, amount: '2' },
  [SolDataType.undelegate]: { stakeAccount: STAKE_ACCOUNT, amount: '2' },
  [SolDataType.withdraw]: { stakeAccount: STAKE_ACCOUNT, withdrawAmount: '2' },
  [SolDataType.message]: { data: '68656c6c6f' },
  [SolDataType.in]: { data: '[{"domain":"app.example"}]' },
  [SolDataType.transaction]: {},
  [SolDataType.transactions]: {},
  [SolDataType.sendSmartTransaction]: {},
  [SolDataType.payTransaction]: {},
};

/**
 * Also the sender of the Cardano requests, so the transfer goes back to its own address.
 * DOT_FRIEND is used in the same way.
 */
const ADA_FRIEND = 'addr1vpu5vlrf4xkxv2qpwngf6cjhtw542ayty80v8dyr49rf5eg0yu80w';
/**
 * The tests look for this pool in its bech32 form, so a change here needs one there.
 */
const stakePoolId = '0f292fcaa02b8b2f9b3c8f9fd8e0bb21abedb692a6d5058df3ef2735';
/**
 * The deposit is paid on registration and returned on deregistration: the same depositFee of 2 is
 * shown as -2 ADA for one and as 2 ADA for the other.
 */
const cardano: Requests<AdaDataType, AdaRawData> = {
  [AdaDataType.transfer]: { toAddress: ADA_FRIEND, amount: '5' },
  [AdaDataType.delegate]: { stakePoolId },
  [AdaDataType.register]: { depositFee: '2' },
  [AdaDataType.registerAndDelegate]: { stakePoolId, depositFee: '2' },
  [AdaDataType.deregister]: { depositFee: '2' },
  [AdaDataType.withdraw]: { withdrawAmount: '1.5' },
  [AdaDataType.alwaysAbstain]: {},
  [AdaDataType.message]: { signingMessage: 'hello' },
};

const DOT_FRIEND = '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5';
/**
 * Each validator address gets a row of its own, hence two for nominate. The amount of chill
 * doesn't appear in the expected text.
 */
const polkadot: Requests<PolkadotDataType, PolkadotRawData> = {
  [PolkadotDataType.transfer]: { toAddress: DOT_FRIEND, amount: '5' },
  [PolkadotDataType.bond]: { bondingAmount: '10' },
  [PolkadotDataType.bondExtra]: { bondingAmount: '10' },
  [PolkadotDataType.nominate]: {
    bondingAmount: '10',
    validator: { name: '', addresses: [DOT_FRIEND, '14Q22opa2mR3SsCZkHbDoSkN6iQpJPk6dDYwaQibufh41g3k'] },
  },
  [PolkadotDataType.chill]: { unboundingAmount: '10' },
  [PolkadotDataType.unbound]: { unboundingAmount: '10' },
  [PolkadotDataType.withdraw]: { withdrawAmount: '10' },
};

const BAKER = 'tz1aRoaRhSpRYvFdyvgWLL6TGyRoGF51wDjM';
const tezos: Requests<XtzDataType, XtzRawData> = {
  [XtzDataType.transfer]: { toAddress: BAKER, amount: '5' },
  [XtzDataType.reveal]: { toAddress: BAKER },
  [XtzDataType.delegate]: { toAddress: BAKER, stakeAmount: '100' },
  [XtzDataType.undelegate]: { stakeAmount: '100' },
};

const toAddress = 'cosmosvaloper1tflk30mq5vgqjdly92kkhhq3raev2hnz6eete3';
/**
 * The transfer names an account in toAddress, the others name the validator. Undelegating has its
 * amount in unbondingAmount, as nothing is taken from the balance.
 */
const cosmos: Requests<CosmosDataType, CosmosRawData> = {
  [CosmosDataType.transfer]: { toAddress: 'cosmos19rl4cm2hmr8afy4kldpxz3fka4jguq0auqdal4', amount: '5' },
  [CosmosDataType.delegate]: { toAddress, amount: '3' },
  [CosmosDataType.undelegate]: { toAddress, unbondingAmount: '3' },
  [CosmosDataType.withdraw]: { toAddress, withdrawAmount: '0.1' },
};

/**
 * Merged so that encodeCall finds a function by its bare name. A name with several parameter lists
 * would be ambiguous and need its full signature.
 */
const contracts = new Interface([...STAKING_ABI, ...VAULT_ABI, ...PROVISIONER_ABI]);
/**
 * Amounts are in the smallest unit of the token. Large ones have to be bigint, because ethers
 * rejects numbers beyond the safe integer range.
 */
export const encodeCall = (method: string, ...inputs: unknown[]) =>
  contracts.encodeFunctionData(method, inputs);

/**
 * The fields are spread last, so a caller can replace the target, the coin or the amount of 0.
 */
const call = (data: string, displayInfo: EvmDisplayInfo, fields: Partial<EvmRawData> = {}): EvmRawData => ({
  coinType: CoinType.ETH,
  dataType: EthDataType.SmartContract,
  fromAddress: ETH_SENDER,
  toAddress: POOL,
  amount: '0',
  data,
  displayInfo,
  ...fields,
});
/**
 * With tokenContractAddress set, the header uses its titles for vaults instead of those for
 * staking.
 */
const vaultCall: typeof call = (data, displayInfo, fields) =>
  call(data, displayInfo, { coinType: CoinType.ETH_USDC, tokenContractAddress: USDC, ...fields });

/**
 * The amounts are 40 shares with 18 decimals and 5000 USDC with 6. Below, type 2 goes with the
 * return of the 5000 USDC and type 3 with the return of the 40 shares.
 */
const order = (requestType: number) =>
  encodeCall('refundRequest', USDC, [
    requestType,
    ETH_SENDER,
    ETH_SENDER,
    40n * 10n ** 18n,
    5_000_000_000n,
    0,
    0,
    0,
  ]);

const { Stake, Unstake, Withdraw, Approve, Deposit, Redeem, Refund } = EthActionType;
const { GauntletDeposit, GauntletWithdraw, GauntletRedeem } = EthActionType;
const provisioner = { toAddress: PROVISIONER };
/**
 * Offers 4 × 10^21 units, which are 4000 shares with 18 decimals, for at least 4990 USDC. That is
 * 10 below the 5000 on display, a margin of 0.2 %. Two actions share this call and differ in
 * actionType alone.
 */
const redemption = encodeCall('requestRedeem', USDC, 4n * 10n ** 21n, 4_990_000_000n, 0, 0, 0, false);

/** Calls that the wallet itself creates, for its own services. */
const ethereum: Readonly<Record<EthActionType, EvmRawData>> = {
  [Stake]: call(encodeCall('stake'), { actionType: Stake, stakingAmount: '5' }, { amount: '5' }),
  [Unstake]: call(encodeCall('requestExit', 5n * 10n ** 18n), { actionType: Unstake, unstakingAmount: '5' }),
  [Withdraw]: call(encodeCall('multiClaim', [POOL], [[1]], [[2]]), {
    actionType: Withdraw,
    withdrawAmount: '5',
  }),
  [Approve]: vaultCall(
    encodeCall('approve', PROVISIONER, 10_000_000),
    { actionType: Approve, approval: { spender: PROVISIONER, amount: '10' } },
    { toAddress: USDC },
  ),
  [Deposit]: vaultCall(encodeCall('deposit', 10_000_000, ETH_SENDER), {
    actionType: Deposit,
    stakingAmount: '10',
  }),
  [Redeem]: vaultCall(encodeCall('redeem', 9_000_000, ETH_SENDER, ETH_SENDER), {
    actionType: Redeem,
    withdrawAmount: '10',
  }),
  [Refund]: vaultCall(
    order(2),
    { actionType: Refund, refund: { isDeposit: true, amount: '5000' } },
    provisioner,
  ),
  [GauntletDeposit]: vaultCall(
    encodeCall('requestDeposit', USDC, 10_000_000, 9n * 10n ** 18n, 0, 0, 0, false),
    { actionType: GauntletDeposit, stakingAmount: '10' },
    provisioner,
  ),
  [GauntletWithdraw]: vaultCall(
    redemption,
    { actionType: GauntletWithdraw, withdrawAmount: '5000' },
    provisioner,
  ),
  [GauntletRedeem]: vaultCall(
    redemption,
    { actionType: GauntletRedeem, withdrawAmount: '5000' },
    provisioner,
  ),
};

/** One request of every type on each chain, as the wallet's own screens create them. */
export const REQUESTS_BY_KIND: Readonly<Record<string, RawData>> = Object.fromEntries([
  ...requestsOf('TRX', { coinType: CoinType.TRX, fromAddress: 'TUEZSdKsoDHQMeZwihtdoBiN46zxhGWYdH' }, tron),
  ...requestsOf(
    'SOL',
    { coinType: CoinType.SOL, fromAddress: 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk' },
    solana,
  ),
  ...requestsOf('ADA', { coinType: CoinType.ADA, fromAddress: ADA_FRIEND }, cardano),
  ...requestsOf('DOT', { coinType: CoinType.DOT, fromAddress: DOT_FRIEND }, polkadot),
  ...requestsOf(
    'XTZ',
    { coinType: CoinType.XTZ, fromAddress: 'tz1VSUr8wwNhLAzempoch5d6hLRiTh8Cjcjb' },
    tezos,
  ),
  ...requestsOf(
    'ATOM',
    { coinType: CoinType.ATOM, fromAddress: 'cosmos19rl4cm2hmr8afy4kldpxz3fka4jguq0auqdal4' },
    cosmos,
  ),
  ...Object.entries(ethereum).map(([name, rawData]) => [`ETH: ${name}`, rawData]),
  [
    'ETH: Withdraw from lending',
    vaultCall(encodeCall('withdraw', 10_000_000, ETH_SENDER, ETH_SENDER), {
      actionType: Withdraw,
      withdrawAmount: '10',
    }),
  ],
  ['ETH: Refund of shares', vaultCall(order(3), { actionType: Refund }, provisioner)],
]);
