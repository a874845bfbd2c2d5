import { type Department, palettes } from "./productKinds.ts";

export const children: Department = {
  id: 50,
  name: "Anak",
  groups: [
    [
      "Pakaian",
      [
        [
          "Dress",
          [
            {
              name: "Dress Anak",
              look: { drawing: "dress", length: "mini", sleeve: "short", body: "child" },
              segment: "kids",
              price: [129, 349],
              count: 14,
              sizes: "kids",
              colors: palettes.bright,
              materials: ["Katun", "Linen", "Rayon"],
              details: {
                "Motif Bunga": { pattern: "flower" },
                Polkadot: { pattern: "dot" },
                Pita: {},
                Bertingkat: { hem: "tier" },
                "Lengan Balon": { sleeve: "balloon" },
              },
            },
          ],
        ],
        [
          "Atasan",
          [
            {
              name: "Kaus Anak",
              look: { drawing: "top", neck: "round", sleeve: "short", body: "child" },
              segment: "kids",
              price: [69, 159],
              count: 14,
              sizes: "kids",
              colors: palettes.bright,
              materials: ["Katun Combed", "Katun Organik"],
              details: {
                Garis: { pattern: "stripe" },
                Polos: {},
                Bintang: { print: "star" },
                Matahari: { print: "sun" },
                "Lengan Panjang": { sleeve: "long" },
                Saku: { pocket: "chest" },
                Gunung: { print: "hill" },
              },
            },
          ],
        ],
        [
          "Bawahan",
          [
            {
              name: "Celana Anak",
              look: { drawing: "trousers", cut: "short", body: "child" },
              segment: "kids",
              price: [89, 199],
              count: 10,
              sizes: "kids",
              colors: palettes.plain,
              materials: ["Twill", "Katun", "Denim"],
              details: {
                Pendek: {},
                Jogger: { cut: "jogger" },
                Panjang: { cut: "straight" },
                "Tali Serut": { waist: "tie" },
              },
            },
          ],
        ],
      ],
    ],
    [
      "Main & Belajar",
      [
        [
          "Mainan",
          [
            {
              name: "Boneka",
              look: { drawing: "teddy" },
              segment: "kids",
              price: [99, 349],
              count: 12,
              colors: ["Cokelat", "Krem", "Dusty Pink", "Abu-Abu"],
              materials: ["Beruang", "Kelinci", "Beruang Madu"],
              details: { Kecil: {}, Besar: {}, "Syal Rajut": { trim: "scarf" }, Pita: { trim: "bow" } },
            },
            {
              name: "Mainan Kayu",
              look: { drawing: "blocks" },
              segment: "kids",
              price: [79, 399],
              count: 12,
              colors: palettes.wood,
              materials: ["Balok", "Menara", "Mobil", "Kereta"],
              details: { Warna: { paint: "bright" }, Alami: {}, "Isi 24": {}, "Isi 50": {} },
            },
          ],
        ],
        [
          "Sepatu",
          [
            {
              name: "Sneakers Anak",
              look: { drawing: "sneaker", body: "child" },
              segment: "kids",
              price: [149, 399],
              count: 12,
              sizes: "kidsShoes",
              colors: palettes.bright,
              materials: ["Kanvas", "Mesh", "Rajut"],
              details: {
                Perekat: { style: "slip" },
                Lari: { style: "run" },
                Klasik: {},
                "High Top": { style: "high" },
              },
            },
          ],
        ],
      ],
    ],
  ],
};

export const home: Department = {
  id: 60,
  name: "Rumah",
  groups: [
    [
      "Ruang Keluarga",
      [
        [
          "Dekorasi",
          [
            {
              name: "Vas",
              look: { drawing: "vase" },
              segment: "home",
              price: [89, 499],
              count: 14,
              colors: palettes.home,
              materials: ["Keramik", "Kaca", "Gerabah", "Rotan"],
              details: {
                Tinggi: { shape: "tall" },
                Bulat: { shape: "round" },
                Kecil: {},
                "Leher Panjang": { shape: "neck" },
              },
            },
            {
              name: "Lampu Meja",
              look: { drawing: "lamp" },
              segment: "home",
              price: [199, 899],
              count: 12,
              colors: palettes.home,
              materials: ["Keramik", "Kayu Jati", "Bambu"],
              details: { Kubah: {}, Kerucut: { shape: "cone" }, Mini: {}, Baca: {} },
            },
            {
              name: "Sarung Bantal",
              look: { drawing: "cushion" },
              segment: "home",
              price: [59, 249],
              count: 16,
              colors: palettes.earth,
              materials: ["Linen", "Tenun", "Katun", "Beludru"],
              details: {
                Polos: {},
                "Motif Garis": { pattern: "stripe" },
                "Motif Kawung": { pattern: "kawung" },
                Rumbai: { trim: "tassel" },
                "Motif Parang": { pattern: "parang" },
              },
            },
            {
              name: "Lilin Aroma",
              look: { drawing: "candle" },
              segment: "home",
              price: [79, 249],
              count: 10,
              colors: palettes.home,
              materials: ["Melati", "Kayu Manis", "Serai", "Cendana"],
              details: { "200 g": {}, "350 g": {}, "Tiga Sumbu": {} },
            },
          ],
        ],
      ],
    ],
    [
      "Dapur & Kamar",
      [
        [
          "Peralatan Makan",
          [
            {
              name: "Mug",
              look: { drawing: "mug" },
              segment: "home",
              price: [39, 149],
              count: 12,
              colors: palettes.home,
              materials: ["Keramik", "Stoneware", "Enamel"],
              details: { "300 ml": {}, "450 ml": {}, "Dua Warna": { pattern: "half" }, "Set Isi 2": {} },
            },
            {
              name: "Piring",
              look: { drawing: "plates" },
              segment: "home",
              price: [49, 399],
              count: 10,
              colors: palettes.home,
              materials: ["Keramik", "Stoneware", "Porselen"],
              details: { "Set Isi 4": {}, "Saji 28 cm": {}, "Tepi Emas": { trim: "gold" }, Cekung: {} },
            },
            {
              name: "Wajan",
              look: { drawing: "pan" },
              segment: "home",
              price: [149, 799],
              count: 10,
              colors: ["Hitam", "Sage", "Terakota", "Krem"],
              materials: ["Besi Tuang", "Granit", "Keramik"],
              details: { "24 cm": {}, "28 cm": {}, "Anti Lengket": {}, "Dua Gagang": {} },
            },
          ],
        ],
        [
          "Kamar Tidur & Mandi",
          [
            {
              name: "Handuk",
              look: { drawing: "towel" },
              segment: "home",
              price: [59, 299],
              count: 12,
              colors: palettes.home,
              materials: ["Katun", "Bambu", "Waffle"],
              details: { Mandi: {}, "Set Isi 3": {}, "Motif Garis": { pattern: "stripe" }, Rambut: {} },
            },
            {
              name: "Seprai",
              look: { drawing: "bedding" },
              segment: "home",
              price: [249, 1199],
              count: 12,
              sizes: "beds",
              colors: palettes.home,
              materials: ["Katun Jepang", "Tencel", "Linen"],
              details: {
                Polos: {},
                "Motif Garis": { pattern: "stripe" },
                "Motif Bunga": { pattern: "flower" },
                Hotel: {},
              },
            },
          ],
        ],
      ],
    ],
  ],
};

export const beauty: Department = {
  id: 70,
  name: "Kecantikan",
  groups: [
    [
      "Perawatan & Riasan",
      [
        [
          "Riasan",
          [
            {
              name: "Lipstik",
              look: { drawing: "lipstick" },
              segment: "beauty",
              price: [59, 249],
              count: 14,
              colors: palettes.lips,
              hasColorChoice: true,
              materials: ["Matte", "Satin", "Velvet", "Balm"],
              details: { "Tahan Lama": {}, Lembap: {}, Ringan: {}, Klasik: {} },
            },
            {
              name: "Bedak Padat",
              look: { drawing: "compact" },
              segment: "beauty",
              price: [79, 299],
              count: 10,
              colors: ["Krem", "Dusty Pink", "Cokelat"],
              materials: ["Halus", "Mineral", "Beras"],
              details: { "SPF 20": {}, "SPF 30": {}, "Isi Ulang": {}, Matte: {} },
            },
          ],
        ],
        [
          "Perawatan Kulit",
          [
            {
              name: "Serum",
              look: { drawing: "serum" },
              segment: "beauty",
              price: [99, 399],
              count: 14,
              colors: ["Mustard", "Sage", "Lilac", "Krem"],
              materials: ["Vitamin C", "Niacinamide", "Teh Hijau", "Mawar"],
              details: { "20 ml": {}, "30 ml": {}, Malam: {}, Pagi: {} },
            },
            {
              name: "Pelembap",
              look: { drawing: "jar" },
              segment: "beauty",
              price: [79, 349],
              count: 12,
              colors: ["Putih", "Sage", "Dusty Pink", "Biru Langit"],
              materials: ["Lidah Buaya", "Beras", "Ceramide"],
              details: { "50 ml": {}, "100 ml": {}, Malam: {}, "Kulit Sensitif": {} },
            },
          ],
        ],
        [
          "Wewangian",
          [
            {
              name: "Parfum",
              look: { drawing: "perfume" },
              segment: "beauty",
              price: [149, 899],
              count: 16,
              sizes: "bottles",
              colors: ["Dusty Pink", "Mustard", "Biru Langit", "Lilac", "Sage"],
              hasColorChoice: false,
              materials: ["Melati", "Kenanga", "Cendana", "Jeruk Purut"],
              details: { Klasik: {}, Ringan: {}, "Edisi Fajar": {}, "Edisi Senja": {} },
            },
          ],
        ],
      ],
    ],
  ],
};
