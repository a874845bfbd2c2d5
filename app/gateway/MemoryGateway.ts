/** Values that last as long as the running application. */
export class MemoryGateway {
  private static readonly instance = new MemoryGateway();

  private readonly values = new Map<string, unknown>();

  constructor() {
    if (MemoryGateway.instance) {
      throw new Error("Error: Instantiation failed: Use SingletonClass.getInstance() instead of new.");
    }
  }

  static getInstance(): MemoryGateway {
    return MemoryGateway.instance;
  }

  /** Null also for a stored false, 0 or "": who needs a yes or no compares with true. */
  static get<Value = unknown>(key: string): Value | null {
    return (MemoryGateway.instance.values.get(key) as Value) || null;
  }

  static set(key: string, value: unknown): void {
    MemoryGateway.instance.values.set(key, value);
  }

  static clear(): void {
    MemoryGateway.instance.values.clear();
  }
}
