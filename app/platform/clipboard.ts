export type Clipboard = {
  write(text: string): Promise<void>;
  /** Returns "" if the clipboard holds no text or can't be read. */
  read(): Promise<string>;
};

export declare const clipboard: Clipboard;
