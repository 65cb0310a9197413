/**
 * The LBTC contract, and the two behind it: a router that knows the fees, and Bascule, which checks each deposit before
 * LBTC is issued for it. The calls are encoded here, so that the app knows exactly what is signed.
 */
import { AbiCoder, dataSlice, Interface, isError, keccak256, ZeroAddress } from 'ethers';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { moveDecimal } from '@/coins/units';
import { getChainAccess } from '@/services/nodes/chainAccess';
import { lazy } from '@/utils/singleton';
import { isSameText } from '@/utils/texts';

/** Of Bitcoin and LBTC. All contracts and the partner's API count in the smallest unit. */
export const SATOSHI_DECIMALS = 8;

const getContracts = lazy(
  () =>
    new Interface([
      'function mint(bytes payload, bytes proof)',
      'function redeemForBtc(bytes scriptPubKey, uint256 amount)',
      // Changes LBTC into another token. Not offered here, but a dApp may ask for it.
      'function redeem(uint256 amount)',
      'function getAssetRouter() view returns (address)',
      'function maxMintCommission(address token) view returns (uint256)',
      'function toNativeCommission(address token) view returns (uint256)',
      'function tokenConfig(address token) view returns (uint256 fee, uint256 minimum, bool canRedeem)',
      'function bascule() view returns (address)',
      'function mintHistory(bytes32 deposit) view returns ((uint256, address, address, uint256), uint8 status)',
      // The older contract, which has no router.
      'function redeem(bytes scriptPubKey, uint256 amount)',
      'function getMintFee() view returns (uint256)',
      'function getBurnCommission() view returns (uint256)',
      'function Bascule() view returns (address)',
    ]),
);

const LBTC = getTokenAddress(CoinType.ETH_LBTC);

/** What a contract returns for a call. */
async function readAll(contract: string, name: string, ...inputs: unknown[]) {
  const provider = await getChainAccess().getEvmProvider(CoinType.ETH);
  const data = getContracts().encodeFunctionData(name, inputs);
  return getContracts().decodeFunctionResult(name, await provider.call({ to: contract, data }));
}
/** The first value of it. */
const read = async (contract: string, name: string, ...inputs: unknown[]) =>
  (await readAll(contract, name, ...inputs))[0];

/** Undefined for the older contract. */
async function findRouter(): Promise<string | undefined> {
  try {
    return await read(LBTC, 'getAssetRouter');
  } catch (error) {
    if (!isError(error, 'CALL_EXCEPTION') && !isError(error, 'BAD_DATA')) throw error;
    // A busy node looks the same, so the older contract has to answer.
    await read(LBTC, 'getMintFee');
    return undefined;
  }
}

export interface LombardFees {
  /** In BTC, for issuing LBTC. */
  mintingFee: string;
  /** In LBTC, for returning BTC. The minimum is in LBTC too, and comes on top. */
  redeemFee: string;
  minRedeemAmount: string;
  /** Whether LBTC can be changed back at present. */
  canRedeem: boolean;
}

const OLDER_MINIMUM = 2000n;

const toCoins = (units: bigint): string => moveDecimal(String(units), -SATOSHI_DECIMALS);

export async function readLbtcFees(): Promise<LombardFees> {
  const router = await findRouter();
  if (!router) {
    const [minting, burning] = await Promise.all([read(LBTC, 'getMintFee'), read(LBTC, 'getBurnCommission')]);
    return {
      mintingFee: toCoins(minting),
      redeemFee: toCoins(burning),
      minRedeemAmount: toCoins(OLDER_MINIMUM),
      canRedeem: true,
    };
  }
  const [minting, network, { fee, minimum, canRedeem }] = await Promise.all([
    read(router, 'maxMintCommission', LBTC),
    read(router, 'toNativeCommission', LBTC),
    readAll(router, 'tokenConfig', LBTC),
  ]);
  return {
    mintingFee: toCoins(minting),
    redeemFee: toCoins(network + fee),
    minRedeemAmount: toCoins(minimum),
    canRedeem,
  };
}

/** Whether LBTC can be issued for a deposit. */
export enum BasculeStatus {
  /** Not yet: a claim would fail. */
  unreported = 'unreported',
  reported = 'reported',
  /** It was issued. */
  withdrawn = 'withdrawn',
}
const BASCULE_STATUSES = [BasculeStatus.unreported, BasculeStatus.reported, BasculeStatus.withdrawn];

function decodeCall(selector: string, types: string[], call: string) {
  if (dataSlice(call, 0, 4) !== selector) throw new Error(`lbtcContract >>> another call than ${selector}`);
  return AbiCoder.defaultAbiCoder().decode(types, dataSlice(call, 4));
}

/** What the contract issues LBTC for. */
function decodeDeposit(rawPayload: string) {
  const [, nonce, , , , body] = decodeCall(
    '0xe288fb4a',
    ['bytes32', 'uint256', 'bytes32', 'bytes32', 'bytes32', 'bytes'],
    toHex(rawPayload),
  );
  const [token, recipient, amount] = decodeCall('0x155b6b13', ['bytes32', 'bytes32', 'uint256'], body);
  return { nonce, token, recipient, amount };
}

/** Bascule's name for a deposit. */
function toDepositId(rawPayload: string): string {
  const { nonce, token, recipient, amount } = decodeDeposit(rawPayload);
  return keccak256(
    AbiCoder.defaultAbiCoder().encode(
      ['uint256', 'uint256', 'bytes32', 'bytes32', 'uint256'],
      [nonce, 1, recipient, token, amount],
    ),
  );
}

export async function readBasculeStatus(rawPayload: string): Promise<BasculeStatus> {
  const router = await findRouter();
  const bascule = await (router ? read(router, 'bascule') : read(LBTC, 'Bascule'));
  if (bascule === ZeroAddress) return BasculeStatus.reported;
  const { status } = await readAll(bascule, 'mintHistory', toDepositId(rawPayload));
  const known = BASCULE_STATUSES[Number(status)];
  if (!known) throw new Error(`lbtcContract >>> unknown status ${status}`);
  return known;
}

/** The partner sends hexadecimal texts with and without "0x". */
const toHex = (text: string): string => (text.startsWith('0x') ? text : `0x${text}`);

/**
 * The LBTC that a claim brings its owner. Undefined if the payload can't be read, which is for the contract to judge.
 * Throws if somebody else gets it.
 */
export function readClaimedAmount(owner: string, rawPayload: string): string | undefined {
  let deposit: ReturnType<typeof decodeDeposit>;
  try {
    deposit = decodeDeposit(rawPayload);
  } catch {
    return undefined;
  }
  const recipient = dataSlice(deposit.recipient, 12);
  if (!isSameText(recipient, owner))
    throw new Error(`lbtcContract >>> the claim brings LBTC to ${recipient}, not to ${owner}`);
  return toCoins(deposit.amount);
}

export const encodeClaim = (rawPayload: string, proof: string): string =>
  getContracts().encodeFunctionData('mint', [toHex(rawPayload), toHex(proof)]);

export async function encodeRedemption(scriptPubKey: string, units: string): Promise<string> {
  const name = (await findRouter()) ? 'redeemForBtc' : 'redeem(bytes,uint256)';
  return getContracts().encodeFunctionData(name, [toHex(scriptPubKey), units]);
}

/**
 * The LBTC that a call takes from its signer, in the smallest unit: 0 if the call brings LBTC. Undefined for other
 * calls.
 */
export function findLbtcSentUnits(contractAddress: string, data: string): string | undefined {
  if (!isSameText(contractAddress, LBTC)) return undefined;
  try {
    const call = getContracts().parseTransaction({ data });
    if (call?.name === 'mint') return '0';
    return call?.name.startsWith('redeem') ? String(call.args.at(-1)) : undefined;
  } catch {
    return undefined;
  }
}
