/** The form for a custom network and its errors. */
import { getCustomEvmCoinTypeByChainId } from '@/coins/coinType';
import { type NetworkFault, NetworkRequestError, parseNetworkRequest } from '@/coins/customEvm';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { checkChainOfNode } from '@/services/coins/nodeCheck';
import type { CustomEvm } from '@/state/customEvm';
import type { CustomNetworkInput } from '@/state/flow';
import type { TextKey } from '@/ui/i18n/translations';
import { arabicCharacterToNumberString } from '@/utils/amounts';

export type NetworkField = keyof CustomNetworkInput;
/**
 * Each value is text, even the chain ID, because the form holds what was typed.
 */
export type NetworkForm = Record<NetworkField, string>;

export interface FormFault {
  field: NetworkField;
  textKey: TextKey;
}

/**
 * Adds three faults that are found here to those of the parser. Several can point to one field: a
 * failed node check is shown at the URL, and a chain that was already added at the chain ID. The
 * record type demands an entry for each fault, so a new one in the parser won't compile without a
 * text.
 */
const FAULTS: Record<NetworkFault | 'ownNetwork' | 'explorer' | 'node', FormFault> = {
  networkName: { field: 'networkName', textKey: 'addNetwork_error_name' },
  rpcUrl: { field: 'rpcUrl', textKey: 'addNetwork_error_url' },
  node: { field: 'rpcUrl', textKey: 'addNetwork_error_node' },
  chainId: { field: 'chainId', textKey: 'addNetwork_error_chainId' },
  officialChain: { field: 'chainId', textKey: 'addNetwork_error_officialChain' },
  officialName: { field: 'networkName', textKey: 'addNetwork_error_officialName' },
  ownNetwork: { field: 'chainId', textKey: 'addNetwork_error_ownNetwork' },
  symbol: { field: 'symbol', textKey: 'addNetwork_error_symbol' },
  explorer: { field: 'explorer', textKey: 'addNetwork_error_url' },
};

/**
 * Without a network all fields are blank. A chain ID of 5001 becomes '5001'.
 */
export const toNetworkForm = (customEvm?: CustomEvm): NetworkForm => ({
  networkName: customEvm?.name ?? '',
  rpcUrl: customEvm?.rpcUrl ?? '',
  chainId: customEvm ? String(customEvm.chainId) : '',
  symbol: customEvm?.symbol ?? '',
  explorer: customEvm?.explorerUrl ?? '',
});

/** Returns the network if its node confirms the chain ID, or else the first error. */
export async function checkNetworkForm(
  form: NetworkForm,
  isEditMode: boolean,
): Promise<{ customEvm: CustomEvm } | { fault: FormFault }> {
  const typed = Object.fromEntries(
    Object.entries(form).map(([field, text]) => [field, text.trim()]),
  ) as NetworkForm;
  // Has to happen before parsing, since the parser gets the converted digits.
  typed.chainId = arabicCharacterToNumberString(typed.chainId);
  let customEvm: CustomEvm;
  try {
    customEvm = parseNetworkRequest(typed, isEditMode);
  } catch (error) {
    // Only the parser's own error is about the input. Others are thrown on, so that a defect isn't
    // shown as a typing mistake.
    if (error instanceof NetworkRequestError) return { fault: FAULTS[error.fault] };
    throw error;
  }
  // The parser can leave out an explorer without raising a fault, so a typed one that is missing
  // from the result is reported here. An empty field passes.
  if (typed.explorer && !customEvm.explorerUrl) return { fault: FAULTS.explorer };
  const coinType = getCustomEvmCoinTypeByChainId(customEvm.chainId);
  // Applies only to adding, because an edited network is expected to be stored already.
  if (!isEditMode && getCustomEvmService().getCustomEvm(coinType)) return { fault: FAULTS.ownNetwork };
  try {
    // Comes last because it waits for the node, which is pointless while the input has other
    // errors.
    await checkChainOfNode(customEvm);
  } catch (error) {
    console.warn('checkNetworkForm >>> ', error);
    return { fault: FAULTS.node };
  }
  return { customEvm };
}
