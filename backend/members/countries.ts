const rows: [name: string, dialCode: string, code: string][] = [
  ["Indonesia", "+62", "ID"],
  ["Malaysia", "+60", "MY"],
  ["Singapore", "+65", "SG"],
  ["Australia", "+61", "AU"],
  ["Philippines", "+63", "PH"],
  ["Thailand", "+66", "TH"],
  ["Jepang", "+81", "JP"],
  ["South Korea", "+82", "KR"],
  ["Viet Nam", "+84", "VN"],
  ["China", "+86", "CN"],
  ["India", "+91", "IN"],
  ["Hong Kong", "+852", "HK"],
  ["United Kingdom", "+44", "UK"],
  ["New Zealand", "+64", "NZ"],
];

const firstCountryValue = 101;

export const countries = rows.map(([name, dial_code, code], index) => ({
  name,
  dial_code,
  code,
  // The `prefix_phone` of an address contains this value instead of the dial code.
  value: String(firstCountryValue + index),
}));

export const indonesiaPrefixValue = String(firstCountryValue);
