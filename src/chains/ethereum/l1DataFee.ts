/** The L1 data fee of rollups: the cost of publishing a transaction on the parent chain. */
import { Contract, dataLength, Signature } from 'ethers';
import { isCustomEvm } from '@/coins/coinType';
import { EvmChainId } from '@/coins/evmChains.table';
import { reportErrorToSentry, SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import type { EvmConfig } from '@/services/coins/evmNetworks';
import { isUnanswered } from '@/services/http/unanswered';
import { selectL1DataFeeChains } from '@/state/remoteConfig';
import { getStore } from '@/state/store';
import { BigNumber } from '@/utils/decimal';
import { getEvmProviderRegistry } from './provider';
import { buildTransaction, type EvmTransactionFields, toWeiInteger } from './transaction';

export interface L1DataFeeChainConfig {
  chainId: number;
  oracleAddress: string;
}

/** The gas price oracle of all OP Stack chains. */
const ORACLE = '0x420000000000000000000000000000000000000F';

const KNOWN_CHAINS: readonly L1DataFeeChainConfig[] = [
  { chainId: EvmChainId.OPTIMISM_MAINNET, oracleAddress: ORACLE },
  { chainId: EvmChainId.BASE_MAINNET, oracleAddress: ORACLE },
];

/** The remote setting, unless nothing in it can be read. An empty list means that no chain has an L1 fee. */
function readChains(): readonly Partial<L1DataFeeChainConfig>[] {
  const remote = selectL1DataFeeChains(getStore().getState());
  if (!Array.isArray(remote)) return KNOWN_CHAINS;
  const chains = (remote as Partial<L1DataFeeChainConfig>[]).filter(chain => Number(chain?.chainId));
  return chains.length || !remote.length ? chains : KNOWN_CHAINS;
}

/** Undefined for chains without an L1 fee, and for those that nobody knows. */
export function getL1DataFeeChainConfig(chainId: number): L1DataFeeChainConfig | undefined {
  const found = readChains().find(chain => Number(chain.chainId) === chainId);
  return found && { chainId, oracleAddress: found.oracleAddress || ORACLE };
}

export interface L1FeeSource {
  chargesL1DataFee: boolean;
  fetchFeeInWei(serializedTransaction: string, gasLimit: bigint): Promise<BigNumber>;
}

export function createOracleFeeSource({ chainId, rpcUrl, mainCoinType }: EvmConfig): L1FeeSource {
  const chain = getL1DataFeeChainConfig(chainId);
  // A network that somebody has added can be one of them. Without such a contract, it has no such fee.
  const isUnknown = !chain && isCustomEvm(mainCoinType);
  return {
    chargesL1DataFee: !!chain || isUnknown,
    async fetchFeeInWei(serializedTransaction) {
      const abi = ['function getL1Fee(bytes _data) view returns (uint256)'];
      const provider = getEvmProviderRegistry().getOrCreateByUrl(rpcUrl);
      const oracle = new Contract(chain?.oracleAddress ?? ORACLE, abi, provider);
      try {
        return new BigNumber(String(await oracle.getFunction('getL1Fee')(serializedTransaction)));
      } catch (error) {
        // Nodes have words of their own for a contract that doesn't exist.
        if (isUnknown && !isUnanswered(error)) return new BigNumber(0);
        throw error;
      }
    },
  };
}

const reportedRpcUrls = new Set<string>();

/** Ignores oracle responses above any realistic L1 fee. */
export class OracleFeeCapGuard {
  static readonly MAX_L1_GAS_PER_BYTE = 16;
  static readonly L1_TX_BASE_GAS = 21000;
  /** 2000 gwei. */
  static readonly MAX_L1_BASE_FEE_IN_WEI = '2000000000000';

  constructor(private readonly config: EvmConfig) {}

  acceptWithinCap(feeInWei: BigNumber, serializedTransaction: string): BigNumber | undefined {
    const cap = this.calculateCapInWei(serializedTransaction);
    if (feeInWei.lte(cap)) return feeInWei;
    this.reportOncePerRpcUrl(feeInWei, cap);
    return undefined;
  }

  calculateCapInWei(serializedTransaction: string): BigNumber {
    const { MAX_L1_GAS_PER_BYTE, L1_TX_BASE_GAS, MAX_L1_BASE_FEE_IN_WEI } = OracleFeeCapGuard;
    const gas = dataLength(serializedTransaction) * MAX_L1_GAS_PER_BYTE + L1_TX_BASE_GAS;
    return new BigNumber(MAX_L1_BASE_FEE_IN_WEI).times(gas);
  }

  reportOncePerRpcUrl(feeInWei: BigNumber, capInWei: BigNumber): void {
    const { rpcUrl, chainId } = this.config;
    if (reportedRpcUrls.has(rpcUrl)) return;
    reportedRpcUrls.add(rpcUrl);
    SentryWrapper.reportMessage(
      `OracleFeeCapGuard >>> l1 fee exceeds the cap, ignored. feeInWei=${feeInWei.toFixed(0)}, capInWei=${capInWei.toFixed(0)}`,
      {
        domain: SentryDomain.Transaction,
        caller: 'OracleFeeCapGuard.acceptWithinCap',
        name: 'l1DataFeeExceedsCap',
        level: 'error',
        tags: { chain_id: chainId },
      },
    );
  }
}

export class OracleFeeService {
  /** A placeholder: the fee is estimated before signing. */
  static readonly DUMMY_SIGNATURE = { r: `0x${'11'.repeat(32)}`, s: `0x${'11'.repeat(32)}`, v: 28 };
  static readonly ZERO_FEE = '0';

  private readonly feeCapGuard: OracleFeeCapGuard;

  constructor(
    private readonly dataSource: L1FeeSource,
    private readonly config: EvmConfig,
  ) {
    this.feeCapGuard = new OracleFeeCapGuard(config);
  }

  /** A whole number of wei. */
  async estimateFeeInWei(fields: EvmTransactionFields): Promise<string> {
    if (!this.dataSource.chargesL1DataFee) return OracleFeeService.ZERO_FEE;
    let serialized: string;
    try {
      serialized = this.serializeWithDummySignature(fields);
    } catch (error) {
      const caller = 'OracleFeeService.estimateFeeInWei';
      console.log(`${caller} >>> serialize failed, fallback to zero fee. error=`, error);
      reportErrorToSentry(error, SentryDomain.Transaction, caller, undefined, {
        chain_id: this.config.chainId,
      });
      return OracleFeeService.ZERO_FEE;
    }
    const fee = await this.dataSource.fetchFeeInWei(serialized, toWeiInteger(fields.gasLimit));
    const accepted = this.feeCapGuard.acceptWithinCap(fee, serialized);
    return accepted?.toFixed(0, BigNumber.ROUND_CEIL) ?? OracleFeeService.ZERO_FEE;
  }

  serializeWithDummySignature(fields: EvmTransactionFields): string {
    const transaction = buildTransaction(this.config.chainId, fields);
    transaction.signature = Signature.from(OracleFeeService.DUMMY_SIGNATURE);
    return transaction.serialized;
  }
}
