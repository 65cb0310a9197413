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

  /** False on chains without EVM. Undefined, which counts as no contract, when the node can't be reached. */
  async isContractAddress(coinType: CoinType, address: string): Promise<boolean | undefined> {
    if (!isEvmCoinType(coinType) || !isEvmAddress(address)) return false;
    const provider = getEthersProvider(coinType);
    const { contractCode, isContract } = await ContractUtils.readAddressAsContract(provider, address);
    return contractCode === undefined ? undefined : isContract;
  },
};
