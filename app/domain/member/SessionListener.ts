type Listener = () => void;

/**
 * Notifies listeners of whether a member is signed in: first after the app launch, then after every sign-in and
 * sign-out.
 */
export class SessionListener {
  private static readonly instance = new SessionListener();

  static getInstance(): SessionListener {
    return SessionListener.instance;
  }

  hasResolved = false;
  currentValue = false;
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

  /** Returns whether a member is signed in. After the app launch, waits until this is known. */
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

  subscribe(listener: Listener): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }
}
