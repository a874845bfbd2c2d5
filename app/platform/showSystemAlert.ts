export declare const showSystemAlert: (message: string) => void;
