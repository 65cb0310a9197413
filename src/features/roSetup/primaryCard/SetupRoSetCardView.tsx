/*
 * Draws the page that asks for a card: a picture, a title, optional details and a start button. It
 * does not scan anything itself; pressing the button calls onPressStart, and the caller begins the
 * card session. Texts come in as translation keys, while the card ID is shown as it is.
 */
import { RoCardPicture } from 'card/nfc/RoCardPicture';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { FormPage } from '@/ui/form/FormPage';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { SetupRoTestIds } from '../testIds.table';

interface Props {
  headerI18nKey: TextKey;
  headerRightButton?: ReactNode;
  /**
   * Decides whether onPressBack reaches the FormPage. It is false by default, so passing the
   * handler alone has no effect.
   */
  goBackButtonVisbile?: boolean;
  onPressBack?: () => void;
  infoTitleI18nKey: TextKey;
  /**
   * Left out where no text is needed below the title; the line is then not drawn at all.
   */
  infoDescI18nKey?: TextKey;
  /** The ID that is printed on the required card. */
  cardId?: string | undefined;
  /**
   * Falls back to btn_startSetting.
   */
  btnTextI18nKey?: TextKey;
  onPressStart: () => void;
}

/**
 * Part of the window's width that the picture takes: in a window 400 wide it is 240 wide. The
 * width comes from useWindowDimensions, so the picture follows a rotation or resize.
 */
const PICTURE_SHARE = 0.6;

/** Asks the user for a certain card of the set. */
export function SetupRoSetCardView({
  headerI18nKey,
  headerRightButton,
  goBackButtonVisbile = false,
  onPressBack,
  infoTitleI18nKey,
  infoDescI18nKey,
  cardId,
  btnTextI18nKey = 'btn_startSetting',
  onPressStart,
}: Props) {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  return (
    <FormPage
      title={t(headerI18nKey)}
      onBackPressed={goBackButtonVisbile ? onPressBack : undefined}
      headerEnd={headerRightButton}
      style={styles.content}
      foot={
        <ContainedButton
          testId={SetupRoTestIds.setup_ro_set_card_start_btn}
          textKey={btnTextI18nKey}
          onClicked={onPressStart}
        />
      }
    >
      <RoCardPicture width={width * PICTURE_SHARE} />
      <View style={styles.texts}>
        <Text variant="title" role="heading" style={styles.centred}>
          {t(infoTitleI18nKey)}
        </Text>
        {!!infoDescI18nKey && (
          <Text color="text2" style={styles.centred}>
            {t(infoDescI18nKey)}
          </Text>
        )}
        {!!cardId && (
          <Text variant="heading" numeric style={styles.centred}>
            {cardId}
          </Text>
        )}
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xl,
    paddingHorizontal: edge.text,
  },
  texts: { gap: space.xs },
  centred: { textAlign: 'center' },
});
