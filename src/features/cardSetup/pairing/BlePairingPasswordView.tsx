/*
 * Draws the form for the pairing password. The password, the error and the state of the button
 * come from the parent, and presses and edits go back to it through callbacks. The view itself
 * decides on the wording for a lost password, which depends on whether a repair is going on, and
 * on the notice for a card that already has a wallet.
 */
import { View } from 'react-native';
import { usePreventScreenCapture } from '@/platform/screenCapture';
import { useIsRepair } from '@/state/setup';
import { TextButton } from '@/ui/button/TextButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { height, space } from '@/ui/theme/scale';
import { NumericInput } from '../NumericInput';
import { TitleSection } from '../TitleSection';
import { WhoseWalletNotice } from '../WhoseWalletNotice';

interface Props {
  /** The card has a wallet, which this phone opens then. */
  opensWallet: boolean;
  password: string;
  /**
   * Gets the value from the numeric field directly; nothing is checked or trimmed in between.
   */
  setPassword: (password: string) => void;
  /**
   * Undefined before the first try and again once the pairing has succeeded.
   */
  errorMessage: string | undefined;
  /**
   * The container sets this for an empty password alone. Whether a password fits is found out by
   * trying it on the card.
   */
  disabledConfirmButton: boolean;
  onPressConfirm: () => void;
  onPressBack: () => void;
  onPressTutorialVideo: () => void;
  onPressTroublePairing: () => void;
}

export function BlePairingPasswordView(props: Props) {
  // Whoever sees the password could pair with the card, so this page is kept out of screen
  // captures.
  usePreventScreenCapture();
  const { t } = useTranslation();
  // A repair has no page before this one that resets the card. The card’s settings do.
  const lostKey = useIsRepair() ? 'tv_lock_qd_message3_str' : 'tv_input_password_lost';
  return (
    <SetupPage
      goBack={props.onPressBack}
      buttonTextKey="tv_input_password_confirm"
      isButtonDisabled={props.disabledConfirmButton}
      onButtonClicked={props.onPressConfirm}
    >
      <TitleSection
        title={t('tv_input_password_title')}
        desc={t('tv_input_password_des')}
        more={t(lostKey)}
      />
      {props.opensWallet && <WhoseWalletNotice />}
      <NumericInput
        testID="pairing_password"
        label={t('tv_input_password_label')}
        value={props.password}
        onChange={props.setPassword}
        errorMessage={props.errorMessage}
      />
      <View style={{ alignItems: 'flex-start', paddingHorizontal: space.xs }}>
        <TextButton
          height={height.touch}
          textKey="tv_input_password_tutorial_video"
          onClicked={props.onPressTutorialVideo}
        />
        <TextButton
          height={height.touch}
          textKey="tv_input_password_trouble"
          onClicked={props.onPressTroublePairing}
        />
      </View>
    </SetupPage>
  );
}
