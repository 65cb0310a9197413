import { isEvmCoinType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { handleHex } from '@/coins/units';
import { isEvmAddress } from './address';
import { getEthersProvider, type MrvJsonRpcProvider } from './provider';

/** An account with a private key may delegate to contract code (EIP-7702). */
const DELEGATION = '0xef0100';

export const ContractUtils = {
  async readAddressAsContract(
    provider: Pick<MrvJsonRpcProvider, 'getCode'>,
    address: string,
  ): Promise<{ contractCode?: string; isContract: boolean }> {
    try {
      const contractCode = `0x${handleHex(await provider.getCode(address))}`;
      const isContract = contractCode !== '0x' && !contractCode.toLowerCase().startsWith(DELEGATION);
      return { contractCode, isContract };
    } catch (error) {
      console.log(`ContractUtils.readAddressAsContract >>> error: ${error}`);
      return { isContract: false };
    }
  },

  /** False on chains without EVM, and when the node can't be reached. */
  async isContractAddress(coinType: CoinType, address: string): Promise<boolean> {
    if (!isEvmCoinType(coinType) || !isEvmAddress(address)) return false;
    return (await ContractUtils.readAddressAsContract(getEthersProvider(coinType), address)).isContract;
  },
};
