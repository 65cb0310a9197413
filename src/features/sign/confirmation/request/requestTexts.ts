/** What a request says of itself: the text that is signed, and who asks for it. */
import { SignTypedDataRawDataMapper } from '@/chains/ethereum/dappRequests';
import { UiDisplayType } from '@/chains/wallet/kinds';
import type { DappInfo, RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { i18n } from '@/ui/i18n/i18n';
import { foreignMessage } from '@/utils/foreignText';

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
      return { displayMessage: foreignMessage(wallet.getDisplayMessage(rawData)) };
    case UiDisplayType.TypedData:
      return readTypedData(rawData.data);
    default:
      return undefined;
  }
}

/** An application may send anything: what can't be read is shown as it came. */
function readTypedData(data = ''): SignatureInfo {
  try {
    const { displayMessage, Eip712TypeData } = SignTypedDataRawDataMapper.mapDisplayMessageByTypedData(data);
    const parts = Object.entries(Eip712TypeData).map(([name, text]) => [name, foreignMessage(text)]);
    return { displayMessage: foreignMessage(displayMessage), Eip712TypeData: Object.fromEntries(parts) };
  } catch {
    return { displayMessage: foreignMessage(data) };
  }
}

export interface UiDappRiskInfo extends DappInfo {
  dangerous: boolean;
  dangerousText?: string;
}

export function useUiDappRiskInfo(rawData: RawData, isPhishing = false): UiDappRiskInfo | undefined {
  const { dappInfo } = rawData;
  const dangerous = isPhishing || !!dappInfo?.isDangerous;
  return (
    dappInfo && {
      ...dappInfo,
      dangerous,
      dangerousText: dangerous ? i18n.t('tx_security_phishing_website') : undefined,
    }
  );
}
