import type { RecordedRequest } from "../backend/requestControl.ts";
import type { Journey } from "./journey.ts";

/** A repetition of a journey with one fault. */
export type SweepRun = {
  journey: Journey;
  /** A sentence that describes the fault. */
  fault: string;
  /** Whether the fault concerns a request that changes data. */
  isChange?: boolean;
  findProblems(): Promise<{ problems: string[]; screenshot?: string }>;
};

/** What a journey does without a fault. */
export type ReferenceRun = {
  journey: Journey;
  requests: RecordedRequest[];
  isSignedIn: boolean;
  shownLines: ReadonlySet<string>;
  secondTaps: SecondTap[];
};

/** A tap on the same spot as the tap before it, which would hit another button. */
export type SecondTap = {
  /** The number of taps in the journey before the first one on this spot. */
  nth: number;
  /** Where the shopper taps the first button: 0 is its left edge, and 1 its right edge. */
  position: number;
  delay: number;
  firstButton: string;
  secondButton: string;
};
