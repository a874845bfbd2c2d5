import type { Customer } from "../../../domain/member/memberRecords";
import { type CardTier, typeCard } from "../../../domain/member/membership";
import { formatPointsInRupiah, getTierAccess, parseBenefits } from "./benefitRules";

const { redCard, diamondCard } = typeCard;

const createMember = (tier: string, point_exchange_available = true): Customer => ({
  id: 7,
  custom_attributes: [{ attribute_code: "trader_ranking", value: tier }],
  extension_attributes: { point_exchange_available },
});

test.each<[string, CardTier, Customer | undefined, boolean, boolean]>([
  ["unlocks the red tier without a profile", redCard, undefined, true, false],
  ["locks the diamond tier without a profile", diamondCard, undefined, false, false],
  ["offers the exchange on the screen of the member's own tier", redCard, createMember(redCard), true, true],
  ["locks the diamond tier for red members", diamondCard, createMember(redCard), false, false],
  ["unlocks the red tier for diamond members", redCard, createMember(diamondCard), true, false],
  ["offers no exchange if the back end doesn't allow it", diamondCard, createMember(diamondCard, false), true, false],
  [
    "unlocks the diamond tier for members of an unknown tier, but offers no exchange",
    diamondCard,
    createMember("Gold Card"),
    true,
    false,
  ],
])("%s", (_name, tier, customer, isUnlocked, canExchange) =>
  expect(getTierAccess(tier, customer)).toEqual({ isUnlocked, canExchange }),
);

test("converts a point to 100 rupiah", () => expect([12.5, 0].map(formatPointsInRupiah)).toEqual(["Rp 1.250", "Rp 0"]));

test("parses only rows with columns as benefits, even if they are incomplete", () => {
  const heading = (text: string) => ({ heading: { text } });
  const picture = { children: [{ image: { media: "https://img.example/b.png" } }] };
  const columns = (...children: object[]) => ({ children: [{ type: "column-group", children }] });
  const block = {
    children: [
      { children: [{ type: "text", text: { text: "<p>Manfaat</p>" } }] },
      columns(picture, { children: [heading("Diskon"), heading("10 persen")] }),
      columns(),
      {},
    ],
  };
  expect(parseBenefits(block)).toEqual([
    { picture: "https://img.example/b.png", title: "Diskon", description: "10 persen" },
    { title: "", description: "" },
  ]);
});
