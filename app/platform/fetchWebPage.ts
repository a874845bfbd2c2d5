/** Plain GET of a page. In the browser it fails for pages of other sites that do not allow it. */
export async function fetchWebPage(url: string): Promise<{ status: number; text: string }> {
  const response = await fetch(url);
  return { status: response.status, text: await response.text() };
}
