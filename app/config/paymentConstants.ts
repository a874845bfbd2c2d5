export const METHOD_PAYMENT = {
  BankTransfer: "banktransfer",
  BCA: "bca",
  Mandiri: "mandiri",
  Permata: "permata",
  Indomaret: "indomaret",
  QrCode: "qr",
  BNI: "bni",
  BRI: "bri",
} as const;
