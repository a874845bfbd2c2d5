// Members, and how they sign in.

import type { Fields } from "../answer.ts";
import { products } from "../catalog/products.ts";
import { type AddressRecord, openingAddress } from "./addresses.ts";

export type SavedCard = {
  entity_id: number;
  public_hash: string;
  gateway_token: string;
  is_active: boolean;
  token_details: string;
};

export type Message = {
  id: number;
  content: string;
  image_url: string;
  status: 0 | 1;
  created_at: string;
  link_type: string;
  link_type_value: string;
  type_status: string;
};

export type Member = {
  id: number;
  email: string;
  password: string;
  firstname: string;
  lastname: string;
  phone: string;
  gender: number;
  dob: string;
  points: number;
  addresses: AddressRecord[];
  /** Whatever else the application stored with the profile. */
  extra: Fields;
  wishlist: { wishlist_item_id: number; product_id: number }[];
  /** Product ids, newest first. */
  seen: number[];
  cards: SavedCard[];
  messages: Message[];
  wallets: { gopay: boolean; ovo: boolean };
};

export function newMember(id: number, email: string, password: string, firstname: string, lastname: string): Member {
  return {
    id,
    email,
    password,
    firstname,
    lastname,
    phone: "81234567890",
    gender: 2,
    dob: "1994-04-21",
    points: 0,
    addresses: [],
    extra: {},
    wishlist: [],
    seen: [],
    cards: [],
    messages: [],
    wallets: { gopay: false, ovo: false },
  };
}

const card = (entity_id: number, type: string, maskedCC: string): SavedCard => ({
  entity_id,
  public_hash: `card-${entity_id}`,
  gateway_token: `saved-${maskedCC}-${entity_id}`,
  is_active: true,
  token_details: JSON.stringify({ type, maskedCC, expirationDate: "2029-09-30 00:00:00" }),
});

export function openingMembers(): Member[] {
  const password = "rahasia123";
  const sari = newMember(57, "sari@contoh.id", password, "Sari", "Dewi");
  const budi = newMember(58, "budi@contoh.id", password, "Budi", "Santoso");
  sari.points = 1200;
  sari.addresses = [openingAddress(3, sari)];
  budi.phone = "81298765432";
  budi.gender = 1;
  budi.points = 45_500;
  budi.addresses = [openingAddress(4, budi)];
  budi.wishlist = products
    .filter((_product, place) => place % 61 === 7)
    .slice(0, 12)
    .map(({ id }, place) => ({ wishlist_item_id: 300 + place, product_id: id }));
  budi.seen = products
    .filter((_product, place) => place % 47 === 3)
    .slice(0, 10)
    .map(({ id }) => id);
  budi.cards = [card(1, "VI", "4321"), card(2, "MC", "8765")];
  budi.wallets = { gopay: true, ovo: true };
  return [sari, budi];
}
