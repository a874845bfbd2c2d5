type Listener = () => void;

/** Tells when the first sign-in decision after start-up has been made, and every change that follows. */
export class SessionListener {
  private static readonly instance = new SessionListener();

  static getInstance(): SessionListener {
    return SessionListener.instance;
  }

  hasResolved = false;
  currentValue = false;
  /** Names the session: another text after each sign-in and sign-out, none before the first decision. */
  sessionId?: string;
  private sessionCount = 0;
  private resolve: (value: boolean) => void = () => {};
  private reject: (error: unknown) => void = () => {};
  private readonly promise = new Promise<boolean>((resolve, reject) => {
    this.resolve = resolve;
    this.reject = reject;
  });
  private readonly listeners = new Set<Listener>();

  private constructor() {}

  /** Waits for the first decision; afterwards answers with the latest. */
  getCurrentListener(): Promise<boolean> {
    return this.hasResolved ? Promise.resolve(this.currentValue) : this.promise;
  }

  onNextValue(value: boolean): void {
    if (!this.hasResolved || value !== this.currentValue) {
      this.sessionCount += 1;
      this.sessionId = String(this.sessionCount);
    }
    this.currentValue = value;
    this.hasResolved = true;
    this.resolve(value);
    for (const listener of this.listeners) listener();
  }

  onReject(error: unknown): void {
    this.reject(error);
  }

  /** Calls back at every decision until the returned function is called. */
  subscribe(listener: Listener): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }
}
