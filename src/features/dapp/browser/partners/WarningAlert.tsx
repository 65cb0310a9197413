import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { asyncStore } from '@/platform/asyncStore';
import { Alert } from '@/ui/alert/Alert';
import { CheckboxWithText } from '@/ui/alert/CheckboxWithText';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { LinkText } from '@/ui/link/LinkText';
import { textStyle } from '@/ui/theme/scale';
import { useMountEffect } from '@/utils/hooks/lifecycle';

interface Props {
  title: string;
  /** Text between "<a>" and "</a>" is a link. */
  message?: string;
  /** The storage key for "don't show again". Without it, the alert never opens. */
  stateKey?: string;
  confirmText?: string;
  onLinkClicked?: () => void;
}

/** Enough time for the page behind it to render. */
const SHOW_AFTER_MS = 500;

const flagOf = (stateKey: string) => `${stateKey}_has_checked`;

/** An alert above a page, with a checkbox to not show it again. */
export function WarningAlert({ title, message, stateKey, confirmText, onLinkClicked }: Props) {
  const { t } = useTranslation();
  const [isDue, setIsDue] = useState(false);
  const [isVisible, setIsVisible] = useState(false);
  const [isChecked, setIsChecked] = useState(false);
  useMountEffect(() => {
    if (!stateKey) return;
    asyncStore.getItem(flagOf(stateKey)).then(
      value => {
        console.log('WarningAlert >>> ', stateKey, value);
        setIsDue(value !== 'true');
      },
      error => console.warn('WarningAlert >>> ', stateKey, error),
    );
  });
  useEffect(() => {
    const timer = setTimeout(() => setIsVisible(isDue), SHOW_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isDue]);
  return (
    <Alert
      isVisible={isDue && isVisible}
      title={title}
      centerComponent={
        <View>
          {!!message && (
            <LinkText
              text={message}
              textStyle={textStyle.body}
              linkStyle={textStyle.body}
              onPressLink={onLinkClicked}
            />
          )}
          <CheckboxWithText isChecked={isChecked} onPress={setIsChecked} />
        </View>
      }
      centerButtonText={confirmText ?? t('cmm_gotIt')}
      onCenterButtonClicked={() => {
        setIsDue(false);
        if (isChecked && stateKey) void asyncStore.setItem(flagOf(stateKey), 'true');
      }}
    />
  );
}
