/** Reads one-time passwords from text messages. Only Android allows this. Elsewhere, shoppers type the code. */
export const SmsOtpReader = {
  /**
   * Passes on the text of the next message. Android stops listening after one message or five minutes, so call this
   * function again after each message, and for each requested code. Returns a function that stops listening.
   */
  listen(_listener: (text: string) => void): () => void {
    return () => {};
  },
};
