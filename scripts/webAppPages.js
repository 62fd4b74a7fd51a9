/** The pages of the web app that the app links to. It isn't part of this project, so `npm start` only says what they are. */
const titles = {
  '/terms-and-conditions': ['Terms and conditions', 'Conditions générales'],
  '/privacy-policy': ['Privacy policy', 'Politique de confidentialité'],
  '/legal-notice': ['Legal notice', 'Mentions légales'],
  '/vouchers/buy': ['Gift vouchers', 'Bons cadeaux'],
  '/referral-invitation': ['Invitation from a friend', 'Invitation d’un proche'],
};

const render = ([english, french]) => `<!doctype html>
<html lang="en">
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width">
  <meta name="color-scheme" content="light dark">
  <title>${english}</title>
  <body style="max-width: 30em; margin: auto; padding: 3em 1.5em; font: 1em/1.5 sans-serif">
    <h1>${english}</h1>
    <p>In production, the web app has this page here.</p>
    <div lang="fr">
      <h1>${french}</h1>
      <p>En production, cette page est celle de l’application web.</p>
    </div>
`;

/** Answers for them, in front of the given handler. */
module.exports = handle => (request, response, next) => {
  const { pathname, searchParams } = new URL(`http://localhost${request.url}`);
  // A link that signs the user in names the page that follows.
  const title = titles[searchParams.get('redirectTo') ?? pathname];
  if (!title) return handle(request, response, next);
  response.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8' }).end(render(title));
};
