/**
 * A press counts for what it began on. The end of typing can lay the sign of a wait over a button, or move it, while the
 * finger is still there. Phones bring that themselves.
 */
export type TapCorrection = { enable(): void };

export declare const tapCorrection: TapCorrection;
