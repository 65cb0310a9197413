/*
 * Explains the password change in three steps before a card is tapped. The next button opens the
 * card check without params, so that screen has to cope with missing ones. Nothing is read from a
 * card or kept in state here.
 */
import { StepList } from '@/features/cardSetup/StepList';
import { TitleSection } from '@/features/cardSetup/TitleSection';
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { RouteName } from '@/utils/routeName.table';

export function ChangeRoPwdIntroScreen() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  return (
    <SetupPage
      goBack={useGoBack()}
      buttonTextKey="btn_next"
      isButtonDisabled={false}
      onButtonClicked={() => navigation.navigate(RouteName.CHANGE_RO_PWD_CHECK_CARD)}
    >
      <TitleSection title={t('changeRoPwd_title')} desc={t('changeRoPwd_des')} />
      <StepList steps={[t('changeRoPwd_step_1'), t('changeRoPwd_step_2'), t('changeRoPwd_step_3')]} />
    </SetupPage>
  );
}
