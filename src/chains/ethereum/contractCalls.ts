/** Decoders for NFT and staking calls. They throw when the data is another call. */
import { Interface, type InterfaceAbi, type TransactionDescription } from 'ethers';
import { weiToEth } from '@/coins/units';
import { lazy } from '@/utils/singleton';
import { ERC721_ABI, ERC1155_ABI, STAKING_ABI } from './abis.table';
import { EthActionType, type EvmRawData } from './evmRawData';

/** Runs a decoder; undefined when the data is another call. */
export function attempt<T>(read: () => T): T | undefined {
  // Only a synchronous throw is caught: when the reader returns a promise, its rejection reaches
  // the caller. A broken call and another call both end as undefined.
  try {
    return read();
  } catch {
    return undefined;
  }
}

const getErc721Interface = lazy(() => new Interface(ERC721_ABI));
const getErc1155Interface = lazy(() => new Interface(ERC1155_ABI));
/**
 * Each standard has its own interface, because a name such as safeTransferFrom takes other
 * arguments in ERC-721 than in ERC-1155.
 */
const getStakingInterface = lazy(() => new Interface(STAKING_ABI));

/** Decodes a call of one of the given methods. */
function parse(contract: Interface, data: string, caller: string, ...names: string[]) {
  // The first four bytes of the data choose the method. An unknown selector gives null, while
  // arguments that can't be decoded make the library throw its own error.
  const call = contract.parseTransaction({ data });
  if (!call) throw new Error(`${caller} >> the contract has no method ${data.slice(0, 10)}`);
  // The name carries no parameter types, so all overloads of an accepted method pass.
  if (!names.includes(call.name))
    throw new Error(`${caller} >> method name is ${call.name} which is not ${names.join(' or ')}`);
  return call.args;
}

/** For callers that have the contract's ABI. */
export const EvmDecodeUtils = {
  /** The method and its inputs in order: addresses as 40 digits without "0x", integers as big integers. */
  decodeSmartContract(data: string, abi: InterfaceAbi): { method: string; inputs: unknown[] } {
    const call: TransactionDescription | null = new Interface(abi).parseTransaction({ data });
    if (!call) throw new Error(`decodeSmartContract >> the contract has no method ${data.slice(0, 10)}`);
    // Only a plain address parameter is rewritten: 0xAB…CD becomes ab…cd. Addresses inside arrays
    // or tuples stay as the library returns them, with "0x" and mixed case.
    const inputs = call.fragment.inputs.map(({ type }, index) =>
      type === 'address' ? String(call.args[index]).slice(2).toLowerCase() : call.args[index],
    );
    return { method: call.name, inputs };
  },
};

const CALLS = 'EthSmartContractCallParser';

export const EthSmartContractCallParser = {
  get erc721Interface(): Interface {
    return getErc721Interface();
  },

  get erc1155Interface(): Interface {
    return getErc1155Interface();
  },

  parseErc721Transfer(data: string): { from: string; to: string; tokenId: string; data?: string } {
    const caller = `${CALLS}.parseErc721Transfer`;
    const [from, to, tokenId, extra] = parse(
      getErc721Interface(),
      data,
      caller,
      'safeTransferFrom',
      'transferFrom',
    );
    // transferFrom and the short safeTransferFrom have three arguments, so extra is undefined and
    // the result has no data key. Empty bytes in the long form arrive as "0x" and are kept. Token
    // ids become text because they can exceed what a number holds exactly.
    return { from, to, tokenId: String(tokenId), ...(extra !== undefined && { data: extra }) };
  },

  /** An ERC-20 approval has the same encoding. */
  parseErc721Approve(data: string): { to: string; tokenId: string } {
    // The data can't tell the two standards apart: an ERC-20 approval of 1000 units comes back
    // with tokenId "1000". The caller must know what kind of contract is called.
    const [to, tokenId] = parse(getErc721Interface(), data, `${CALLS}.parseErc721Approve`, 'approve');
    return { to, tokenId: String(tokenId) };
  },

  parseErc721SetApprovalForAll(data: string): { to: string; approved: boolean } {
    const caller = `${CALLS}.parseErc721SetApprovalForAll`;
    const [to, approved] = parse(getErc721Interface(), data, caller, 'setApprovalForAll');
    return { to, approved };
  },

  parseErc1155Transfer(data: string) {
    const caller = `${CALLS}.parseErc1155Transfer`;
    // Accepts single transfers only; a batch transfer throws. The bytes argument is mandatory
    // here, so data is present even when it is "0x".
    const [from, to, id, amount, extra] = parse(getErc1155Interface(), data, caller, 'safeTransferFrom');
    return {
      from: from as string,
      to: to as string,
      id: String(id),
      amount: String(amount),
      data: extra as string,
    };
  },
};

const STAKES: readonly (EthActionType | undefined)[] = [
  EthActionType.Stake,
  EthActionType.Unstake,
  EthActionType.Withdraw,
];

export const EthStakingDataParser = {
  GAUNTLET_UNSTAKE_ACTION_TYPES: [EthActionType.GauntletWithdraw, EthActionType.GauntletRedeem] as readonly (
    | EthActionType
    | undefined
  )[],

  isNative20Unstake: ({ displayInfo }: EvmRawData): boolean =>
    displayInfo?.actionType === EthActionType.Unstake,

  isEthStake({ displayInfo, tokenInfo }: EvmRawData): boolean {
    if (!displayInfo) return false;
    const { actionType } = displayInfo;
    // Comes before the token check, so these two types count even when tokenInfo is set. An
    // Unstake with tokenInfo gives false below.
    if (EthStakingDataParser.GAUNTLET_UNSTAKE_ACTION_TYPES.includes(actionType)) return true;
    return !tokenInfo && STAKES.includes(actionType);
  },

  parseNative20RequestExit(data: string): { amount: string } {
    const caller = 'EthStakingDataParser.parseNative20RequestExit';
    const [amount] = parse(getStakingInterface(), data, caller, 'requestExit');
    // The call holds wei, the result is in ether: 1500000000000000000 becomes 1.5.
    return { amount: weiToEth(String(amount)) };
  },

  /** Of several lists of tickets, the first. */
  parseNative20MultiClaim(data: string) {
    const caller = 'EthStakingDataParser.parseNative20MultiClaim';
    const [exitQueues, ticketIds, casksIds] = parse(getStakingInterface(), data, caller, 'multiClaim');
    // With ticket lists [[1, 2], [3]] the result is ["1", "2"], whereas exitQueues keeps the
    // addresses of all queues.
    const texts = (lists: bigint[][]) => (lists[0] ?? []).map(String);
    return {
      exitQueues: (exitQueues as string[]).map(address => address.toLowerCase()),
      ticketIds: texts(ticketIds),
      casksIds: texts(casksIds),
    };
  },
};
