/** Submits the identity papers. The page doesn't report back: the application asks for the result. */
const form = document.querySelector('form') as HTMLFormElement;

form.onsubmit = async event => {
  event.preventDefault();
  const reply = await fetch('papers', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({
      ...Object.fromEntries(new FormData(form)),
      session: new URLSearchParams(location.search).get('session'),
    }),
  });
  const { message } = await reply.json();
  form.hidden = reply.ok;
  (document.querySelector('output') as HTMLOutputElement).textContent =
    message ?? 'Thank you. We look at your document now; you can close this page.';
};

export {};
