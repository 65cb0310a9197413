import { isEvmCoinType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { handleHex } from '@/coins/units';
import { isEvmAddress } from './address';
import { getEthersProvider, type MrvJsonRpcProvider } from './provider';

/** An ordinary account may point to code that runs in its name (EIP-7702). */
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

  /** No for every other kind of chain, and while the node can't be reached. */
  async isContractAddress(coinType: CoinType, address: string): Promise<boolean> {
    if (!isEvmCoinType(coinType) || !isEvmAddress(address)) return false;
    return (await ContractUtils.readAddressAsContract(getEthersProvider(coinType), address)).isContract;
  },
};
