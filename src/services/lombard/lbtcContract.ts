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
      'function eip712Domain() view returns (bytes1 fields, string name, string version, uint256 chainId, address contract, bytes32 salt, uint256[] extensions)',
      'function name() view returns (string)',
      // Newer contracts take their fee while they issue LBTC.
      'function getDepositFee() view returns (uint256)',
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

/** Undefined if the contract has no such function. A busy node can look the same. */
async function readIfKnown(name: string) {
  try {
    return await readAll(LBTC, name);
  } catch (error) {
    if (isError(error, 'CALL_EXCEPTION') || isError(error, 'BAD_DATA')) return undefined;
    throw error;
  }
}

/** Undefined for the older contract. */
async function findRouter(): Promise<string | undefined> {
  const router = await readIfKnown('getAssetRouter');
  // Only the older contract answers this.
  if (!router) await read(LBTC, 'getBurnCommission');
  return router?.[0];
}

/** The partner issues LBTC to this app's users only on this chain. */
export const LBTC_CHAIN_ID = 1;
/** EIP-5267: name, version, chain and contract are signed, and no salt. */
const SIGNED_FIELDS = '0x0f';

/** What typed data (EIP-712) for the contract begin with. Its name changes whenever the token gets another one. */
export async function readSigningDomain() {
  const told = await readIfKnown('eip712Domain');
  const { name, version } = told ?? { name: await read(LBTC, 'name'), version: '1' };
  const isExpected =
    !told ||
    (told.fields === SIGNED_FIELDS &&
      told.chainId === BigInt(LBTC_CHAIN_ID) &&
      isSameText(told.contract, LBTC) &&
      !told.extensions.length);
  if (!isExpected) throw new Error('lbtcContract >>> the contract wants another kind of signature');
  return { name: String(name), version: String(version), chainId: LBTC_CHAIN_ID, verifyingContract: LBTC };
}

const toCoins = (units: bigint): string => moveDecimal(String(units), -SATOSHI_DECIMALS);

export interface MintingTerms {
  /** In BTC, for issuing LBTC. */
  mintingFee: string;
  /** Whether the owner has to sign for the fee. */
  needsApproval: boolean;
}

export async function readMintingTerms(): Promise<MintingTerms> {
  const taken = await readIfKnown('getDepositFee');
  if (taken) return { mintingFee: toCoins(taken[0]), needsApproval: false };
  const router = await findRouter();
  const fee = await (router ? read(router, 'maxMintCommission', LBTC) : read(LBTC, 'getMintFee'));
  return { mintingFee: toCoins(fee), needsApproval: true };
}

/** In LBTC. */
export interface RedeemTerms {
  /** For returning BTC. */
  redeemFee: string;
  /** Comes on top of the fee. */
  minRedeemAmount: string;
  /** Whether LBTC can be changed back at present. */
  canRedeem: boolean;
}

const OLDER_MINIMUM = 2000n;

export async function readRedeemTerms(): Promise<RedeemTerms> {
  const router = await findRouter();
  if (!router) {
    const redeemFee = toCoins(await read(LBTC, 'getBurnCommission'));
    return { redeemFee, minRedeemAmount: toCoins(OLDER_MINIMUM), canRedeem: true };
  }
  const [network, { fee, minimum, canRedeem }] = await Promise.all([
    read(router, 'toNativeCommission', LBTC),
    readAll(router, 'tokenConfig', LBTC),
  ]);
  return { redeemFee: toCoins(network + fee), minRedeemAmount: toCoins(minimum), canRedeem };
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
