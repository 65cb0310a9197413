/*
 * Shows a web page together with the states around it. `Web2View` picks a placeholder, the page or
 * a message, depending on the address. In `StrangersPage` the web view reports its state, and
 * `getCover` derives from it what lies on top. The web view stays mounted under the cover, so it
 * can go on loading and be refreshed from there.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { followLink } from '@/platform/links';
import { canShow, WebView } from '@/platform/webView';
import {
  firstState,
  isWebAddress,
  type WebController,
  type WebState,
  type WebViewProps,
} from '@/platform/webView/webView';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { FailedState } from '@/ui/list/FailedState';
import { makeStyles } from '@/ui/theme/useTheme';
import { LoadingPage } from './LoadingPage';

interface Props
  extends Pick<
    WebViewProps,
    'injectedScript' | 'applicationName' | 'onMessage' | 'shouldLoad' | 'onRefused'
  > {
  /** Undefined if there is nothing to show yet. */
  source?: { uri: string };
  onWebStateChange?: (state: WebState) => void;
  webControllerRef?: (controller: WebController) => void;
}

/**
 * An external web page. `onMessage` gets each message with the origin of its sender. Only trust that origin,
 * never the message itself, and reply only to it (`controller.run`).
 */
export function Web2View({ source, ...rest }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  // The hooks above must stay before this return, because React needs the same hooks in each
  // render, with or without a source.
  if (!source) return <LoadingPage />;
  if (isWebAddress(source.uri)) return <StrangersPage url={source.uri} {...rest} />;
  return (
    <View style={[styles.page, styles.centred]}>
      <EmptyState icon="unlink" title={t('webPage_title_notAPage')} description={t('webPage_des_notAPage')} />
    </View>
  );
}

function StrangersPage({
  url,
  onWebStateChange,
  webControllerRef,
  ...rest
}: Omit<Props, 'source'> & { url: string }) {
  const styles = useStyles();
  const { t } = useTranslation();
  // The address is used for the first state only. After that, the state follows what the web view
  // reports, including pages it has moved to.
  const [state, setState] = useState(() => firstState(url));
  // Whether the latest load that ended did so without failure. If so, loading the next page leaves
  // the current one in sight instead of covering it.
  const [wasShown, setWasShown] = useState(false);
  const controller = useRef<WebController>(undefined);
  const cover = getCover(state, wasShown);
  return (
    <View style={styles.page}>
      <WebView
        {...rest}
        url={url}
        downloadTexts={{ started: t('webPage_toast_download'), refused: t('webPage_toast_noDownload') }}
        onWebStateChange={next => {
          setState(next);
          // Left alone during loading. A failure resets it, so a retry shows the placeholder again
          // rather than a bare web view.
          if (!next.isLoading) setWasShown(!next.isFailed);
          onWebStateChange?.(next);
        }}
        webControllerRef={made => {
          // Kept here for the retry button, and passed on because the caller may need it too.
          // Until it arrives, a retry does nothing.
          controller.current = made;
          webControllerRef?.(made);
        }}
      />
      {cover && (
        <View style={[StyleSheet.absoluteFill, styles.page, styles.centred]}>
          {cover === 'loading' && <LoadingPage />}
          {cover === 'failed' && <FailedState onRetry={() => controller.current?.refresh()} />}
          {cover === 'elsewhere' && <ElsewherePage url={state.url} />}
        </View>
      )}
    </View>
  );
}

/** What covers the web view while it has no page to show. */
function getCover({ url, isLoading, isFailed }: WebState, wasShown: boolean) {
  // Comes first, so that an address which can't be shown here offers the link even if it is also
  // loading or failed. In the same way, a failure takes precedence over loading.
  if (!canShow(url)) return 'elsewhere';
  if (isFailed) return 'failed';
  return isLoading && !wasShown ? 'loading' : undefined;
}

function ElsewherePage({ url }: { url: string }) {
  const { t } = useTranslation();
  return (
    <EmptyState
      icon="external-link"
      title={t('webPage_title_elsewhere')}
      description={t('webPage_des_elsewhere')}
      buttonText={t('webPage_btn_elsewhere')}
      onPress={() => followLink(url)}
    />
  );
}

const useStyles = makeStyles(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  centred: { justifyContent: 'center' },
}));
