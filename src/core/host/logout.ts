/** Loads the page again without the account that it was opened with. */
export function logout(): void {
  const address = new URL(location.href);
  for (const name of ['uid', 'userId', 'sign']) address.searchParams.delete(name);
  // Drop the fragment: with one, a browser would only scroll.
  address.hash = '';
  location.replace(address.href);
}
