export type Clipboard = {
  write(text: string): Promise<void>;
  /** Empty when there is no text or the device keeps it to itself. */
  read(): Promise<string>;
};

export declare const clipboard: Clipboard;
