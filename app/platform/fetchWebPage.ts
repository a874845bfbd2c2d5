/**
 * Also resolves for statuses such as 404, so callers must check `status`.
 */
export async function fetchWebPage(url: string): Promise<{ status: number; text: string }> {
  const response = await fetch(url);
  return { status: response.status, text: await response.text() };
}
