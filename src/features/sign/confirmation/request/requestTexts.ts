/** The text of a request that is signed, and the app that sent it. */
import { attempt } from '@/chains/ethereum/contractCalls';
import { SignTypedDataRawDataMapper } from '@/chains/ethereum/dappRequests';
import { UiDisplayType } from '@/chains/wallet/kinds';
import type { DappInfo, RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { i18n } from '@/ui/i18n/i18n';
import { foreignJson, foreignMessage, foreignText } from '@/utils/foreignText';
import { UrlUtils } from '@/utils/urlUtils';

export interface SignatureInfo {
  displayMessage: string;
  /** Only for typed data. */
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

/** Apps may send anything. If it can't be parsed, the original text is shown. */
function readTypedData(data = ''): SignatureInfo {
  try {
    const { displayMessage, Eip712TypeData } = SignTypedDataRawDataMapper.mapDisplayMessageByTypedData(data);
    const parts = Object.entries(Eip712TypeData).map(([name, text]) => [name, foreignJson(text)]);
    return { displayMessage: foreignJson(displayMessage), Eip712TypeData: Object.fromEntries(parts) };
  } catch {
    return { displayMessage: foreignJson(data) };
  }
}

export interface UiDappRiskInfo extends DappInfo {
  dangerous: boolean;
  dangerousText?: string;
}

/** The beginning of a log-in message, by EIP-4361 and on Solana. */
const LOGIN = /^\s*(?:[a-z][a-z\d+.-]*:\/\/)?(\S+) wants you to sign in with your .+ account:/i;

/** Some exchanges make an account's key from a signature. Its text names the site that may ask for it. */
const ONLY_SITE = /\bonlySignOn\W+https?:\/\/([^\s/"']+)/i;

/**
 * The site that a message logs in to, if it isn't the one that requests the signature. With such a signature,
 * the requesting site could log in there as the user.
 */
export function findOtherSite(message: string, asker: string): string | undefined {
  const login = LOGIN.exec(message)?.[1];
  const authority = login ?? ONLY_SITE.exec(message)?.[1];
  if (!authority) return undefined;
  const site = attempt(() => UrlUtils.getHostName(`https://${authority}`)) ?? authority;
  const isBelow = (one: string, other: string) => !!other && one.endsWith(`.${other}`);
  // Those exchanges name "pro.", and ask at "omni.", too.
  const home = login ? site : site.replace(/^[^.]+\.(?=.+\.)/, '');
  return home === asker || isBelow(home, asker) || isBelow(asker, home) ? undefined : site;
}

export function useUiDappRiskInfo(
  wallet: Wallet,
  rawData: RawData,
  isPhishing = false,
): UiDappRiskInfo | undefined {
  const { dappInfo } = rawData;
  if (!dappInfo) return undefined;
  const isMessage = wallet.getUiDisplayType(rawData) === UiDisplayType.Message;
  const otherSite = isMessage
    ? findOtherSite(wallet.getDisplayMessage(rawData), dappInfo.dappDomain)
    : undefined;
  const isReported = isPhishing || !!dappInfo.isDangerous;
  const warnings = [
    ...(isReported ? [i18n.t('tx_security_phishing_website')] : []),
    ...(otherSite ? [i18n.t('tx_security_otherSite', { site: foreignText(otherSite) })] : []),
  ];
  return { ...dappInfo, dangerous: !!warnings.length, dangerousText: warnings.join('\n') || undefined };
}
