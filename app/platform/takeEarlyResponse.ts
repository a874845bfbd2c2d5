/** Only the browser sends a request before the application has started. */
export const takeEarlyResponse = async (_request: { url: string }): Promise<string | undefined> => undefined;
