/*
 * Shows a firmware update in one of three states, derived from two props: running while there is a
 * progress, finished once a version is installed, and otherwise an offer to update. The state
 * selects the texts, the header's back action and the button. While an update runs, the header has
 * no back action, the button is gone and the back handler holds the user on the page.
 */
import { CardPicture } from 'card/connection/CardPicture';
import { StyleSheet, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { ThemeHeader } from '@/ui/header/ThemeHeader';
import { useBackHandler } from '@/ui/hooks/useBackHandler';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { ProgressBar } from './ProgressBar';

interface Props {
  cardType: string;
  /** In percent; absent while no update runs. */
  progress: number | undefined;
  /** Known once an update has ended well. */
  installedVersion: number | undefined;
  /**
   * Also the action of the button after a successful update, when it reads next instead of update.
   */
  onPressBack: () => void;
  onPressUpdate: () => void;
}

export function UvoFirmwareUpdateView({
  cardType,
  progress,
  installedVersion,
  onPressBack,
  onPressUpdate,
}: Props) {
  const { t } = useTranslation();
  // Compared with undefined, because 0 percent is a running update too.
  const isUpdating = progress !== undefined;
  // Leaving would cut the update off.
  useBackHandler(() => isUpdating);
  // Progress takes precedence: at 40 the title is '40%', even if a version was installed before.
  // Without progress, a version gives the finished texts, and with neither, the update is offered.
  const texts = isUpdating
    ? { title: `${progress}%`, description: t('firmwareUpdate_progress_des') }
    : installedVersion
      ? {
          title: t('firmwareUpdate_des_seVersion', { number: installedVersion }),
          description: t('firmwareUpdate_des_latestNoltSE', { cardType }),
        }
      : { title: t('firmwareUpdate_available_title'), description: t('firmwareUpdate_available_des') };
  return (
    <BackgroundSafeAreaView>
      <ThemeHeader
        titleKey="title_firmware_update"
        onPressed={isUpdating ? undefined : onPressBack}
        showBottomDivider={false}
      />
      <View style={styles.body}>
        <CardPicture width={130} height={208} />
        <Text variant="title" role="heading" numeric style={styles.title}>
          {texts.title}
        </Text>
        <Text color="text2" style={styles.centred}>
          {texts.description}
        </Text>
        {isUpdating && <ProgressBar style={styles.bar} progress={progress} />}
      </View>
      {!isUpdating && (
        <ContainedButton
          style={styles.button}
          textKey={installedVersion ? 'btn_next' : 'btn_update'}
          onClicked={installedVersion ? onPressBack : onPressUpdate}
        />
      )}
    </BackgroundSafeAreaView>
  );
}

/**
 * The body takes the height left over, which keeps the button at the bottom. Because the body
 * centres its children, the bar needs its own `stretch` to fill the width.
 */
const styles = StyleSheet.create({
  body: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: edge.text },
  title: { marginTop: space.xl, marginBottom: space.xs },
  centred: { textAlign: 'center' },
  bar: { alignSelf: 'stretch', marginTop: space.l },
  button: { marginHorizontal: edge.card, marginBottom: space.m },
});
