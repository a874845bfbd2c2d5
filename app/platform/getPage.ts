/** Plain GET of a page. In the browser it fails for pages of other sites that do not allow it. */
export async function getPage(address: string): Promise<{ status: number; text: string }> {
  const answer = await fetch(address);
  return { status: answer.status, text: await answer.text() };
}
