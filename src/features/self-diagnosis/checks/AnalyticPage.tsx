/*
 * Lays out the connection checks with one button at the foot. useConnectionChecks runs them and
 * supplies their status; AnalyticTasks shows the server and card results with a way to repeat
 * each, and AnalyticProgressView joins them once the checks have begun. The button first starts
 * the checks and later opens the feedback page.
 */
import { CardConnectionContainer } from 'card/connection/CardConnectionContainer';
import { StyleSheet } from 'react-native';
import { useRootNavigation } from '@/features/navigation/hooks';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { FormPage } from '@/ui/form/FormPage';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { space } from '@/ui/theme/scale';
import { RouteName } from '@/utils/routeName.table';
import { AnalyticProgressView } from './AnalyticProgressView';
import { AnalyticTasks } from './AnalyticTasks';
import { ConnectStatus } from './connectStatus';
import { useConnectionChecks } from './useConnectionChecks';

/** Tests the connections to the backend and the card, and offers to send a report. */
export function AnalyticPage() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  // card can be missing, hence the optional access below. The ref is shared between this hook and
  // CardConnectionContainer, which is therefore rendered in every status, beside the form.
  const { server, card, status, runAll, executeCardCommandsRef } = useConnectionChecks();
  // Switches the button's test ID, text and action together. While pending it already has the
  // feedback text but is disabled, so the report can't be opened before the checks are over.
  const isReady = status === ConnectStatus.ready;
  return (
    <>
      <FormPage
        title={t('ana_0_title')}
        onBackPressed={navigation.goBack}
        style={styles.content}
        foot={
          <ContainedButton
            testId={isReady ? 'diagnosis_start' : 'diagnosis_feedback'}
            textKey={isReady ? 'ana_0_button_start' : 'ana_1_button_title_sendFeedback'}
            disabled={status === ConnectStatus.pending}
            onClicked={isReady ? runAll : () => navigation.navigate(RouteName.SELF_ANALYTIC_FEEDBACK)}
          />
        }
      >
        <AnalyticTasks
          serverConnection={server.status}
          serverReconnect={server.run}
          cardConnection={card?.status}
          cardReconnect={card?.run}
        />
        {!isReady && <AnalyticProgressView status={status} />}
      </FormPage>
      <CardConnectionContainer executeCardCommandsRef={executeCardCommandsRef} />
    </>
  );
}

/**
 * No padding at the sides or the top: the children set their own distance, as AnalyticProgressView
 * does.
 */
const styles = StyleSheet.create({
  content: { gap: space.l, paddingHorizontal: 0, paddingTop: 0 },
});
