export type Clipboard = {
  write(text: string): Promise<void>;
  read(): Promise<string>;
};

export declare const clipboard: Clipboard;
