const ROUNDS = [
  { constant: 0x5a827999, mix: (b: number, c: number, d: number) => (b & c) | (~b & d) },
  { constant: 0x6ed9eba1, mix: (b: number, c: number, d: number) => b ^ c ^ d },
  { constant: 0x8f1bbcdc, mix: (b: number, c: number, d: number) => (b & c) | (b & d) | (c & d) },
  { constant: 0xca62c1d6, mix: (b: number, c: number, d: number) => b ^ c ^ d },
];

const rotate = (word: number, bits: number) => (word << bits) | (word >>> (32 - bits));

/** The text's bytes, a closing bit and the length, in words of 32 bits and blocks of 16 words. */
function toWords(text: string): Int32Array {
  const bytes = new TextEncoder().encode(text);
  const words = new Int32Array(Math.ceil((bytes.length + 9) / 64) * 16);
  for (const [index, byte] of [...bytes, 0x80].entries()) {
    words[index >> 2] = (words[index >> 2] ?? 0) | (byte << (24 - 8 * (index % 4)));
  }
  words[words.length - 1] = bytes.length * 8;
  return words;
}

function digestBlock(block: Int32Array, state: number[]): number[] {
  const schedule = Array.from(block);
  const before = (step: number, distance: number) => schedule[step - distance] ?? 0;
  let [a = 0, b = 0, c = 0, d = 0, e = 0] = state;
  let step = 0;
  for (const { mix, constant } of ROUNDS) {
    for (const end = step + 20; step < end; step++) {
      schedule[step] ??= rotate(before(step, 3) ^ before(step, 8) ^ before(step, 14) ^ before(step, 16), 1);
      const next = (rotate(a, 5) + mix(b, c, d) + e + constant + before(step, 0)) | 0;
      [a, b, c, d, e] = [next, a, rotate(b, 30), c, d];
    }
  }
  return [a, b, c, d, e].map((word, index) => (word + (state[index] ?? 0)) | 0);
}

/** SHA-1 as lower-case hexadecimal text: the back end checks a device's record with it. Never use it to hide a secret. */
export const digest = {
  sha1(text: string): string {
    const words = toWords(text);
    let state = [0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476, 0xc3d2e1f0];
    for (let start = 0; start < words.length; start += 16) {
      state = digestBlock(words.subarray(start, start + 16), state);
    }
    return state.map((word) => (word >>> 0).toString(16).padStart(8, "0")).join("");
  },
};
