/** Not used yet. The phone fields get their countries from the back end. */
export const DIAL_CODE_LIST = [
  { name: "United Kingdom", dial_code: "+44", code: "UK" },
  { name: "Malaysia", dial_code: "+60", code: "MY" },
  { name: "Australia", dial_code: "+61", code: "AU" },
  { name: "Indonesia", dial_code: "+62", code: "ID" },
  { name: "Philippines", dial_code: "+63", code: "PH" },
  { name: "New Zealand", dial_code: "+64", code: "NZ" },
  { name: "Singapore", dial_code: "+65", code: "SG" },
  { name: "Thailand", dial_code: "+66", code: "TH" },
  { name: "Jepang", dial_code: "+81", code: "JP" },
  { name: "South Korea", dial_code: "+82", code: "KR" },
  { name: "Viet Nam", dial_code: "+84", code: "VN" },
  { name: "China", dial_code: "+86", code: "CN" },
  { name: "India", dial_code: "+91", code: "IN" },
  { name: "Hong Kong", dial_code: "+852", code: "HK" },
] as const;
