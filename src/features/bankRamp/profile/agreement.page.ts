/** Forwards the signed agreement to the application: the provider's page only posts it to itself. */
addEventListener('message', ({ origin, data }: MessageEvent) => {
  if (origin !== location.origin || typeof data?.signedAgreementId !== 'string') return;
  const { signedAgreementId } = data;
  window.ReactNativeWebView?.postMessage(JSON.stringify({ signedAgreementId }));
});

export {};
