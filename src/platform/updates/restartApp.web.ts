/** The address may hold what must not be done twice, so the page starts from its beginning. */
export async function restartApp() {
  window.location.replace('/');
}
