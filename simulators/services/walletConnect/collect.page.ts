/** Asks for the payer's details, and reports the result to the wallet around the page. */
const tell = (message: object) => window.ReactNativeWebView?.postMessage(JSON.stringify(message));

document.querySelector<HTMLButtonElement>('#send')?.addEventListener('click', async () => {
  const name = document.querySelector<HTMLInputElement>('#name')?.value;
  if (!name) return tell({ type: 'IC_ERROR', error: 'A name is missing.' });
  const reply = await fetch(`collected${location.search}`, { method: 'POST' });
  tell({ type: 'IC_COMPLETE', success: reply.ok });
});
