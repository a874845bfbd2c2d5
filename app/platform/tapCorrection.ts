/**
 * When a tap takes the focus from a text input, the button can move or get covered before the finger is lifted. In
 * browsers, `enable` makes the tap work anyway.
 */
export type TapCorrection = { enable(): void };

export declare const tapCorrection: TapCorrection;
