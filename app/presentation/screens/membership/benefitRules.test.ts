import type { Customer } from "../../../domain/member/memberRecords";
import { type CardTier, typeCard } from "../../../domain/member/membership";
import { formatPointsInRupiah, getTierAccess, parseBenefits } from "./benefitRules";

const { redCard, diamondCard } = typeCard;

const member = (tier: string, point_exchange_available = true): Customer => ({
  ...{ id: 7, firstname: "Siti", lastname: "Aminah", email: "siti@example.com" },
  custom_attributes: [{ attribute_code: "trader_ranking", value: tier }],
  extension_attributes: { point_exchange_available },
});

test.each<[string, CardTier, Customer | undefined, boolean, boolean]>([
  ["without a profile the lower tier is open", redCard, undefined, true, false],
  ["without a profile the upper tier is closed", diamondCard, undefined, false, false],
  ["a member exchanges on the page of the own tier", redCard, member(redCard), true, true],
  ["the upper tier is closed to the lower one", diamondCard, member(redCard), false, false],
  ["both tiers are open to the upper one", redCard, member(diamondCard), true, false],
  ["the shop can stop the exchange", diamondCard, member(diamondCard, false), true, false],
  ["a tier of another name sees both and exchanges on neither", diamondCard, member("Gold Card"), true, false],
])("%s", (_name, type, customer, isUnlocked, canExchange) =>
  expect(getTierAccess(type, customer)).toEqual({ isUnlocked, canExchange }),
);

test("a point is worth 100 rupiah", () => expect([12.5, 0].map(formatPointsInRupiah)).toEqual(["Rp 1.250", "Rp 0"]));

test("only rows of columns are benefits, complete or not", () => {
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
    {},
  ]);
});
