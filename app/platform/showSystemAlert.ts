/** The system's own alert with one message, for the rare words that are not worth a dialog of the shop. */
export declare const showSystemAlert: (message: string) => void;
