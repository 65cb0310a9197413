/*
 * Reads from a transaction's data who receives a token, who may spend it, and whether it counts as
 * a token or a coin transaction. Typed data goes through the signed takings, call data through
 * decoders tried in turn. What no decoder can read ends as an empty text or undefined.
 */
import { isErc20Transfer } from 'coin-packages/ethereum/erc20';
import { TxFlow } from '../wallet/kinds';
import type { RawDataParser } from '../wallet/rawDataParser';
import { attempt, EthSmartContractCallParser } from './contractCalls';
import { parseTokenApproveToAddress, parseTokenTransferToAddress } from './erc20';
import { isNft } from './ethereumDisplayAdapter';
import { EthDataType, type EvmRawData } from './evmRawData';
import { readSignedTakings } from './givingSignatures';

const { parseErc721Transfer, parseErc1155Transfer, parseErc721Approve, parseErc721SetApprovalForAll } =
  EthSmartContractCallParser;

/** A signature pays and allows one address each. */
function findTaker({ data, fromAddress }: EvmRawData, isAllowance: boolean): string {
  const { takings, orders = [] } = readSignedTakings(data, fromAddress);
  const taker = takings.find(taking => taking.isAllowance === isAllowance);
  // Only a payment falls back to the first order's recipient. A missing allowance gives an empty
  // text, so that a payee is never reported as a spender.
  return taker?.to ?? (isAllowance ? undefined : orders[0]?.to) ?? '';
}

/** Decodes the call data of EVM chains, and typed data. */
export class EvmRawDataParser implements RawDataParser {
  getTokenTransferToAddress(rawData: EvmRawData): string {
    const { data, dataType } = rawData;
    if (!data) return '';
    if (dataType === EthDataType.TypedData) return findTaker(rawData, false);
    if (isErc20Transfer(data)) return attempt(() => parseTokenTransferToAddress(data)) ?? '';
    const transfer = attempt(() => parseErc721Transfer(data)) ?? attempt(() => parseErc1155Transfer(data));
    return transfer?.to ?? '';
  }

  getTokenApproveSpenderAddress(rawData: EvmRawData): string {
    const { data = '', dataType } = rawData;
    if (dataType === EthDataType.TypedData) return findTaker(rawData, true);
    // With `||`, an empty address also leads to the next decoder.
    return (
      attempt(() => parseTokenApproveToAddress(data)) ||
      attempt(() => parseErc721Approve(data).to) ||
      attempt(() => parseErc721SetApprovalForAll(data).to) ||
      ''
    );
  }

  /**
   * ERC-20 and ERC-721 approvals share one selector, so callers must already know that the
   * contract is an NFT's.
   */
  getNftApproveTokenId({ data = '' }: EvmRawData): string | undefined {
    return attempt(() => parseErc721Approve(data).tokenId);
  }

  getTxFlow(rawData: EvmRawData): TxFlow {
    const { data, dataType, tokenContractAddress } = rawData;
    // The bytes of a message may look like a call.
    const isMessage = dataType === EthDataType.Message || dataType === EthDataType.TypedData;
    // NFT calls count as coin transactions, so this has to come before the token decoders.
    if (!data || isMessage || isNft(rawData)) return TxFlow.Coin;
    // A staking call matches neither decoder; its `tokenContractAddress` alone makes it a token
    // transaction.
    const isToken =
      attempt(() => parseTokenTransferToAddress(data)) ||
      attempt(() => parseTokenApproveToAddress(data)) ||
      tokenContractAddress;
    return isToken ? TxFlow.Token : TxFlow.Coin;
  }
}
