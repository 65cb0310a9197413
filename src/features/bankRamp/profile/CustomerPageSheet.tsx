import { useWindowDimensions, View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Sheet } from '@/ui/modal/Sheet';
import { Web2View } from '@/ui/webPage/Web2View';
import agreement from './agreement.page?text';

/** A page of the provider: its terms or its identity check. */
export interface CustomerPage {
  kind: 'terms' | 'papers';
  url: string;
}

interface Props {
  /** The current page, or the last one while the sheet closes. */
  page?: CustomerPage;
  visible: boolean;
  onClose: () => void;
  onAgreementSigned: () => void;
}

const readAgreement = (text: string): unknown => {
  try {
    return JSON.parse(text)?.signedAgreementId;
  } catch {
    return undefined;
  }
};

const originOf = (url: string): string | undefined => (URL.canParse(url) ? new URL(url).origin : undefined);

/** Only the page with the terms reports when the user has accepted them. */
export function CustomerPageSheet({ page, visible, onClose, onAgreementSigned }: Props) {
  const { t } = useTranslation();
  const { height } = useWindowDimensions();
  const title = t(page?.kind === 'terms' ? 'bridgeXyz_tos_modal_title' : 'bridgeXyz_profile_subtitle_kyc');
  return (
    <Sheet visible={visible} title={title} onClose={onClose} closesByButtonAlone>
      <View style={{ height: height * 0.8 }}>
        <Web2View
          source={page && { uri: page.url }}
          injectedScript={page?.kind === 'terms' ? agreement : undefined}
          onMessage={(text, origin) => {
            if (page?.kind !== 'terms' || origin !== originOf(page.url)) return;
            if (readAgreement(text)) onAgreementSigned();
          }}
        />
      </View>
    </Sheet>
  );
}
