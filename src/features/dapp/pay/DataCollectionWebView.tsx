/*
 * Shows the page for personal data in a sheet and turns its messages into callbacks. The parent
 * opens it through `ref`, and the address in `url` then decides both whether the sheet is visible
 * and whether the web view is mounted. Messages count only from an information host, and addresses
 * on other hosts go to `followLink` instead of loading in the sheet.
 */
import { type RefObject, useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { followLink } from '@/platform/links';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Sheet } from '@/ui/modal/Sheet';
import { useModalViewHeight } from '@/ui/modal/useModalViewHeight';
import { Web2View } from '@/ui/webPage/Web2View';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { isInformationHost } from './informationHost';
import { InformationPageError } from './payErrors';

interface DataCollectionController {
  showWebView: (url: string) => void;
}

export const useDataCollectionWebViewRef = () => useVoidableRef<DataCollectionController>();

/** Time to read the page's last message. */
const LEAVE_MS = 500;

interface Props {
  ref: RefObject<DataCollectionController | undefined>;
  onCompleted: () => void;
  onError: (error: Error) => void;
  /** Called when the user closes the page. */
  onDismissed: () => void;
}

/** Shows the payment service's page that asks for personal data. */
export function DataCollectionWebView({ ref, onCompleted, onError, onDismissed }: Props) {
  const { t } = useTranslation();
  const height = useModalViewHeight({ figmaModalHeight: 806 });
  const [url, setUrl] = useState('');
  useLayoutEffect(() => {
    ref.current = { showWebView: setUrl };
  });
  // Clearing the address hides the sheet and unmounts the page. The parent must hear of it too,
  // because it is waiting for an answer.
  const dismiss = () => {
    setUrl('');
    onDismissed();
  };
  const onMessage = (text: string, origin: string) => {
    if (!isInformationHost(origin)) return;
    let message: { type?: unknown; success?: unknown } | null;
    // Text that isn't JSON is ignored. JSON `null` does parse, so the fields below are read with
    // `?.`.
    try {
      message = JSON.parse(text);
    } catch {
      return;
    }
    // IC_COMPLETE counts as success unless `success` is exactly false, so a message without that
    // field completes too. IC_ERROR and a failed IC_COMPLETE only call `onError`, and the page
    // stays open.
    const isOver = message?.type === 'IC_COMPLETE';
    const hasFailed = message?.type === 'IC_ERROR' || (isOver && message?.success === false);
    if (hasFailed) onError(new InformationPageError());
    if (!isOver || hasFailed) return;
    setUrl('');
    setTimeout(onCompleted, LEAVE_MS);
  };
  return (
    <Sheet
      visible={!!url}
      title={t('wc_pay_title_information')}
      onClose={dismiss}
      closesByButtonAlone
      style={{ height }}
    >
      <View style={{ flex: 1 }}>
        {!!url && (
          <Web2View
            source={{ uri: url }}
            onMessage={onMessage}
            shouldLoad={address => {
              if (isInformationHost(address)) return true;
              followLink(address);
              return false;
            }}
          />
        )}
      </View>
    </Sheet>
  );
}
