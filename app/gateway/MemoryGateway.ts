/** The type of each value. `memoryRecord.ts` declares them, because these types belong to later layers. */
// biome-ignore lint/suspicious/noEmptyInterface: only an interface can be filled in by another file.
export interface MemoryRecord {}

export class MemoryGateway {
  private static readonly instance = new MemoryGateway();

  private readonly values = new Map<keyof MemoryRecord, unknown>();

  constructor() {
    if (MemoryGateway.instance) {
      // The message says `SingletonClass`, but means this class.
      throw new Error("Error: Instantiation failed: Use SingletonClass.getInstance() instead of new.");
    }
  }

  static getInstance(): MemoryGateway {
    return MemoryGateway.instance;
  }

  /** Also returns null for a stored `false`, 0 or "". Compare booleans with `=== true`. */
  static get<Key extends keyof MemoryRecord>(key: Key): MemoryRecord[Key] | null {
    return (MemoryGateway.instance.values.get(key) as MemoryRecord[Key]) || null;
  }

  static set<Key extends keyof MemoryRecord>(key: Key, value: MemoryRecord[Key] | null): void {
    MemoryGateway.instance.values.set(key, value);
  }

  static clear(): void {
    MemoryGateway.instance.values.clear();
  }
}
