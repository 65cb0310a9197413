/** Tells the application around this page once the terms are accepted. */
const button = document.querySelector('button') as HTMLButtonElement;

button.onclick = async () => {
  // Prevents a second agreement while the first request is under way.
  button.disabled = true;
  const reply = await fetch('agreements', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ session: new URLSearchParams(location.search).get('session') }),
  });
  const { message, signedAgreementId } = await reply.json();
  (document.querySelector('output') as HTMLOutputElement).textContent = message ?? 'Thank you.';
  // The message goes to this same window, limited to its own origin. After success the button
  // stays disabled; a reply without an ID allows another try.
  if (signedAgreementId) window.postMessage({ signedAgreementId }, location.origin);
  else button.disabled = false;
};

export {};
