import { BleCardConnectionContainer } from 'card/connection/BleCardConnectionContainer';
import type { CardCommandOptions } from 'card/connection/cardSessions';
import { useState } from 'react';
import { BackHeader } from '@/ui/header/BackHeader';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Row } from '@/ui/list/Row';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { SettingGroup } from '@/ui/settingRows/SettingGroup';
import { Switch } from '@/ui/switch/Switch';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { useReadCard } from './useReadCard';

interface Props {
  titleKey: TextKey;
  labelKey: TextKey;
  noteKey: TextKey;
  /** The stored value, which every connection refreshes. The switch only moves after the card has confirmed the change. */
  value: boolean;
  /** Called while the card is connected. */
  change: (value: boolean) => Promise<void>;
  /** How to use the card. */
  options?: CardCommandOptions;
  /** For the log. */
  caller: string;
}

/** A page with one setting that is stored on the card. */
export function CardSwitchPage({ titleKey, labelKey, noteKey, value, change, options, caller }: Props) {
  const { t } = useTranslation();
  const [isBusy, setIsBusy] = useState(false);
  // The stored value may be outdated: wrong passwords on another phone lock the card, for example.
  const { answer, goBack, connection } = useReadCard(undefined, options);
  const onChange = async (next: boolean) => {
    if (isBusy) return;
    setIsBusy(true);
    try {
      await connection.executeRef.current(() => change(next), options);
    } catch (error) {
      console.log(`${caller} connect with BleCardConnectionContainer error:`, error);
    } finally {
      setIsBusy(false);
    }
  };
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t(titleKey)} onBackPressed={goBack} />
      <SettingGroup note={t(noteKey)}>
        <Row
          title={<Text>{t(labelKey)}</Text>}
          buttons={<Switch label={t(labelKey)} disabled={!answer} value={value} onValueChange={onChange} />}
          inset={space.m}
        />
      </SettingGroup>
      <BleCardConnectionContainer {...connection} />
    </BackgroundSafeAreaView>
  );
}
