/** What a screen reader says of controls that show no text. */
export const spoken = {
  back: "Kembali",
  search: "Cari",
  menu: "Menu",
  tabs: "Menu utama",
  notifications: "Notifikasi",
  dialCode: "Kode negara",
  gender: "Jenis kelamin",
  colour: "Warna",
  previous: "Sebelumnya",
  next: "Berikutnya",
  barcode: "Barcode",
  share: "Bagikan",
  quantity: "Jumlah",
  less: "Kurangi",
  more: "Tambah",
  within: "Pilihan di",
} as const;
