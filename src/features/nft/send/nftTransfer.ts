/*
 * Builds the raw transaction data for sending an NFT and checks the amount entered for an ERC-1155
 * token. The check answers with an error code for the form, while the mapping throws if it can't
 * encode the transfer. The mapping doesn't repeat the check against the balance, so the amount has
 * to be checked before the mapper is called.
 */
import { EthSmartContractCallParser } from '@/chains/ethereum/contractCalls';
import { EthDataType, EthTokenStandard, type EvmRawData } from '@/chains/ethereum/evmRawData';
import { getMainCoin } from '@/coins/coinType';
import { type NFTCollection, type NFTItem, NFTTokenType } from '@/state/nft';
import { readDecimal } from '@/utils/amounts';
import { foreignText } from '@/utils/foreignText';

export enum Erc1155SendingAmountError {
  NoError = 'noError',
  EmptyAmount = 'emptyAmount',
  NotEnough = 'notEnough',
  Invalid = 'invalid',
}

/** A whole number of at least one. */
export function isValidERC1155SendingAmount(amount: string): boolean {
  const count = readDecimal(amount);
  return !!count && count.gt(0) && count.isInteger();
}

/**
 * The order of the checks decides the answer. With a balance of 5, an empty text gives
 * EmptyAmount, "0" and "1.5" give Invalid, "6" gives NotEnough and "5" gives NoError, because only
 * more than the balance is too much.
 */
export function getErc1155SendingAmountError(amount: string, balance: string): Erc1155SendingAmountError {
  if (!amount) return Erc1155SendingAmountError.EmptyAmount;
  if (!isValidERC1155SendingAmount(amount)) return Erc1155SendingAmountError.Invalid;
  const isTooMuch = readDecimal(amount)?.gt(balance);
  return isTooMuch ? Erc1155SendingAmountError.NotEnough : Erc1155SendingAmountError.NoError;
}

interface Transfer {
  nft: NFTItem;
  fromAddress: string;
  toAddress: string;
  tokenAmountToSendForErc1155: string;
}

const CALLER = 'NftSendRawDataMapper.createSendNftData';

function createSendNftData({ nft, fromAddress, toAddress, tokenAmountToSendForErc1155 }: Transfer): string {
  const { erc721Interface, erc1155Interface } = EthSmartContractCallParser;
  const { tokenId, tokenType } = nft;
  // An ERC-721 token is moved as a whole, so the amount is ignored here.
  if (tokenType === NFTTokenType.ERC721)
    return erc721Interface.encodeFunctionData('transferFrom', [fromAddress, toAddress, tokenId]);
  if (tokenType === NFTTokenType.ERC1155) {
    // Without an argument, toFixed writes plain digits. A large amount would otherwise take the
    // form 1e+21, which isn't an integer text that the encoder can read.
    const amount = readDecimal(tokenAmountToSendForErc1155)?.toFixed();
    if (!amount) throw new Error(`${CALLER} >> tokenAmountToSendForErc1155 is undefined`);
    // The order is that of safeTransferFrom in ERC-1155: sender, recipient, token id, amount and
    // extra data, here one zero byte.
    const values = [fromAddress, toAddress, tokenId, amount, '0x00'];
    return erc1155Interface.encodeFunctionData('safeTransferFrom', values);
  }
  throw new Error(`${CALLER} >> unsupported NFTTokenType=${tokenType}`);
}

export const NftSendRawDataMapper = {
  createSendNftData,

  /** The transaction is sent to the contract. The call data contain the recipient. */
  fromNftSendUi: ({
    collection: { coinType, contractAddress },
    addressIndex,
    ...transfer
  }: Transfer & { collection: NFTCollection; addressIndex: number }): EvmRawData => ({
    index: addressIndex,
    amount: '0',
    toAddress: contractAddress,
    fromAddress: transfer.fromAddress,
    data: createSendNftData(transfer),
    dataType: EthDataType.SmartContract,
    coinType: getMainCoin(coinType),
    tokenDetails: {
      standard: EthTokenStandard[transfer.nft.tokenType as keyof typeof EthTokenStandard],
      name: foreignText(transfer.nft.name || `#${transfer.nft.tokenId}`, 40),
      imageUrl: transfer.nft.thumbnailUrl || transfer.nft.imageUrl,
    },
  }),
};
