/** What a request says of itself: the text that is signed, and who asks for it. */
import { SignTypedDataRawDataMapper } from '@/chains/ethereum/dappRequests';
import { UiDisplayType } from '@/chains/wallet/kinds';
import type { DappInfo, RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { i18n } from '@/ui/i18n/i18n';

export interface SignatureInfo {
  displayMessage: string;
  /** Of typed data. */
  Eip712TypeData?: {
    primaryTypeString?: string;
    prettifyTypes?: string;
    prettifyDomain?: string;
    prettifyMessage?: string;
  };
}

export function useSignatureInfo(wallet: Wallet, rawData: RawData): SignatureInfo | undefined {
  switch (wallet.getUiDisplayType(rawData)) {
    case UiDisplayType.Message:
      return { displayMessage: wallet.getDisplayMessage(rawData) };
    case UiDisplayType.TypedData:
      return readTypedData(rawData.data);
    default:
      return undefined;
  }
}

/** An application may send anything: what can't be read is shown as it came. */
function readTypedData(data = ''): SignatureInfo {
  try {
    return SignTypedDataRawDataMapper.mapDisplayMessageByTypedData(data);
  } catch {
    return { displayMessage: data };
  }
}

export interface UiDappRiskInfo extends DappInfo {
  dangerous: boolean;
  dangerousText?: string;
}

export function useUiDappRiskInfo(rawData: RawData, isPhishing = false): UiDappRiskInfo | undefined {
  const { dappInfo } = rawData;
  return (
    dappInfo && {
      ...dappInfo,
      dangerous: isPhishing,
      dangerousText: isPhishing ? i18n.t('tx_security_phishing_website') : undefined,
    }
  );
}
