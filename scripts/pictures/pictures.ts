// What each of the application's picture files shows. Paths are those below its picture folder.

import type { Artwork } from "../../app/theme/artwork/Artwork.ts";
import { iconArtwork as icons } from "../../app/theme/artwork/iconArtwork.ts";
import { angle, monogram, wordMark } from "../../app/theme/artwork/logoArtwork.ts";
import { markNames } from "../../app/theme/artwork/markNames.ts";
import { brandMark, nameMark } from "../../app/theme/artwork/paymentArtwork.ts";
import { stone } from "../../app/theme/artwork/tierArtwork.ts";
import { element, markup } from "./markup.ts";
import * as s from "./scenery.ts";

export type PictureFile = {
  width: number;
  height: number;
  /** Pixels to a point. */
  scales: readonly number[];
  drawing: string;
};

const file = (width: number, height: number, drawing: string, scales = [1, 2, 3]): PictureFile => ({
  width,
  height,
  scales,
  drawing,
});

const icon = (artwork: Artwork, size = 24) => file(size, size, markup(artwork, 0, 0, size, size));

const mark = (artwork: Artwork) => file(artwork.width, artwork.height, markup(artwork));

/** The angle of the shop's K as a pattern: `size` is its height. */
const angleAt = (x: number, y: number, size: number, color: string) =>
  `<path transform="translate(${x} ${y}) scale(${size / 100})" d="${angle}" fill="${color}"/>`;

const stoneAt = (x: number, y: number, width: number) =>
  `<g transform="translate(${x} ${y}) scale(${width / 24})">${stone.map(element).join("")}</g>`;

const label = (text: string, x: number, y: number, size: number, fill: string, more = "") =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" font-family="Poppins" ${more}>${text}</text>`;

const clipped = (width: number, height: number, radius: number, content: string) =>
  `<clipPath id="edge"><rect width="${width}" height="${height}" rx="${radius}"/></clipPath><g clip-path="url(#edge)">${content}</g>`;

function memberCard(
  width: number,
  height: number,
  colors: { back: string; pattern: string[] },
  sign: string,
  tier: string,
) {
  const pattern = colors.pattern.map((color, index) =>
    angleAt(width * 0.36 + index * 62, -height * 0.2, height * 1.4, color),
  );
  return clipped(
    width,
    height,
    10,
    s.box(0, 0, width, height, colors.back) +
      pattern.join("") +
      markup(wordMark(s.white), 25, 26, 105, 16) +
      sign +
      label(tier, 25, height - 26, 11, s.white, 'font-weight="600" letter-spacing="2.4"'),
  );
}

const redCard = (width: number, height: number) =>
  memberCard(
    width,
    height,
    { back: "#E4002B", pattern: ["#D4002A", "#C30027", "#B00023"] },
    markup(monogram(s.white), width - 68, height - 66, 42, 42),
    "RED MEMBER",
  );

const diamondCard = (width: number, height: number) =>
  memberCard(
    width,
    height,
    { back: "#262130", pattern: ["#2F293B", "#393247", "#443C54"] },
    stoneAt(width - 74, height - 64, 48),
    "DIAMOND MEMBER",
  );

const bankCard = (back: string, pattern: string[]) =>
  file(
    300,
    180,
    clipped(
      300,
      180,
      10,
      s.box(0, 0, 300, 180, back) +
        pattern.map((color, index) => angleAt(120 + index * 52, -36, 252, color)).join("") +
        s.box(242, 22, 36, 27, s.gold, 5) +
        s.stroke("M242 31h11v9h-11m36-9h-11v9h11m-18-18v5m0 17v5", "#B98700", 1.2),
    ),
  );

/** Light, for black texts; the lower band holds the Red tier's spend line. */
function rewardsStrip(width: number, height: number, colors: string[], band = 0) {
  const [back = "", near = "", far = "", edge = ""] = colors;
  return file(
    width,
    height,
    `${clipped(
      width,
      height,
      12,
      s.box(0, 0, width, height, back) +
        angleAt(width - height * 1.5, -height * 0.2, height * 1.4, near) +
        angleAt(width - height * 0.95, -height * 0.2, height * 1.4, far) +
        (band ? s.box(0, height - band, width, band, far) : ""),
    )}<rect x=".5" y=".5" width="${width - 1}" height="${height - 1}" rx="11.5" fill="none" stroke="${edge}"/>`,
    width > 400 ? [1, 2] : [1, 2, 3],
  );
}

const redStrip = ["#FFF5F7", "#FDE6EA", "#FBD3DA", "#F8B8C4"];
const diamondStrip = ["#F4F8F9", "#E3EFF1", "#D2E6E9", "#A9CDD3"];

/** A product photo as the shop takes it: one thing on a plain ground. */
const product = (thing: string, back: string, size = 190) =>
  file(
    300,
    375,
    s.box(0, 0, 300, 375, back) +
      s.area("M0 285h300v90H0z", s.ink, 'opacity=".05"') +
      s.shade(150, 196 + size / 2 + 4, size * 0.46) +
      s.put(thing, 150 - size / 2, 196 - size / 2, size),
    [1, 2],
  );

const department = (thing: string, back: string) =>
  file(160, 160, s.box(0, 0, 160, 160, back, 16) + s.shade(80, 132, 46) + s.put(thing, 35, 40, 90));

/** A scene on a soft disc, 320 by 320. */
const scene = (content: string, back = s.blush) => file(320, 320, s.disc(160, 160, 150, back) + content);

const confetti = (points: [number, number, string][]) =>
  points
    .map(
      ([x, y, color], index) =>
        `<rect x="${x}" y="${y}" width="7" height="7" rx="${index % 2 ? 3.5 : 1.5}" fill="${color}" transform="rotate(${index * 25} ${x + 3} ${y + 3})"/>`,
    )
    .join("");

const wallet = (color: string, name: string) =>
  file(
    180,
    180,
    `${s.box(0, 0, 180, 180, color, 36)}<g transform="translate(18 42) scale(3)">${s.area(name, s.white)}</g>`,
  );

export const pictureFiles: Record<string, PictureFile> = {
  "home/ic_home.png": icon(icons.HomeInactiveSVG),
  "catalog/ic_catalog.png": icon(icons.CatalogInactiveSVG),
  "shipping/airport_shuttle_black_24dp.png": icon(icons.TruckSVG),
  "storeLocator/storefront_black_24dp.png": icon(icons.Storefront),
  "message/textsms_black_24dp.png": icon(icons.ChatMessageSVG),
  "favourite/favorite_border_black_24dp.png": icon(icons.FavouriteSVG),
  "shoppingCart/mall_black_24dp.png": icon(icons.ShoppingBagSVG),
  "down/ic_down_filled_black.png": file(
    24,
    24,
    s.area("M7 10h10l-5 5.5z", s.ink, `stroke="${s.ink}" stroke-linejoin="round"`),
  ),
  "up/ic_up_filled_black.png": file(
    24,
    24,
    s.area("M7 14.5h10L12 9z", s.ink, `stroke="${s.ink}" stroke-linejoin="round"`),
  ),
  "paymentMethod/DownArrow.png": file(16, 16, markup(icons.ChevronDownSVG, 0, 4, 16, 8)),
  "paymentMethod/UpArrow.png": file(16, 16, markup(icons.ChevronUpSVG, 0, 4, 16, 8)),
  "right/chevron-right.png": file(16, 16, markup(icons.ChevronRightSVG, 4, 0, 8, 16)),
  "customer/edit.png": icon(icons.PencilLine, 20),
  "cart/Info.png": icon(icons.Information, 16),
  "cart/Commerce.png": icon(icons.BrandIcon, 16),
  "cart/Time.png": icon(icons.ClockGraySVG, 16),
  "paymentMethod/member_qr.png": icon(icons.QrCodeSVG, 16),

  "logo/logo-01.png": file(135, 24, markup(wordMark(s.red), 0, 2, 131, 20)),
  "logo/kelvanti_icon.png": file(
    120,
    120,
    s.box(0, 0, 120, 120, s.red, 26) + markup(monogram(s.white), 26, 26, 68, 68),
  ),
  // Phones cut their own shape from the icon. Android lays its front over the colour and may cut off a third of it.
  "logo/app_icon.png": file(
    1024,
    1024,
    s.box(0, 0, 1024, 1024, s.red) + markup(monogram(s.white), 222, 222, 580, 580),
    [1],
  ),
  "logo/app_icon_front.png": file(1024, 1024, markup(monogram(s.white), 302, 302, 420, 420), [1]),
  "logo/logoWhite.png": file(
    100,
    100,
    markup(monogram(s.white), 23, 10, 54, 54) + markup(wordMark(s.white), 5, 77, 90, 13.8),
  ),

  "home/button_live_chat.png": file(
    40,
    40,
    [19.5, 19, 18.5].map((r) => `<circle cx="20" cy="20.5" r="${r}" fill="#000" opacity=".07"/>`).join("") +
      markup(icons.LiveChatHomeSVG, 2, 1.5, 36, 36),
  ),
  "social/facebook.png": icon(icons.FacebookSVG, 20),
  "social/google.png": icon(icons.GoogleSVG, 20),
  "home/instagram.png": file(
    32,
    32,
    markup({ ...icons.instagramIconSVG, shapes: () => icons.instagramIconSVG.shapes() }, 0, 0, 32, 32).replace(
      "#D6249F",
      "#000000",
    ),
  ),

  "paymentMethod/bca_bank.png": mark(nameMark("bca")),
  "paymentMethod/permata_bank.png": mark(nameMark("permata")),
  "paymentMethod/mandiri_bank.png": mark(nameMark("mandiri")),
  "paymentMethod/bri_bank.png": mark(nameMark("bri")),
  "paymentMethod/bni_bank.png": mark(nameMark("bni")),
  "checkout/BRIVA.png": mark(nameMark("bri")),
  "order/image_bca.png": mark(nameMark("bca")),
  "paymentMethod/ovo_wallet.png": mark(brandMark("ovo")),
  "paymentMethod/gopay_logo.png": wallet("#00AED6", markNames.gopay),
  "paymentMethod/ovo_logo.png": wallet("#4C2A86", markNames.ovo),

  "home/rewardsCard.png": mark(icons.RedCard),
  "home/rewardsBg.png": rewardsStrip(347, 116, redStrip, 38),
  "home/DrewardsBg.png": rewardsStrip(347, 85, diamondStrip),
  "home/rewardsBgTab.png": rewardsStrip(1006, 176, redStrip, 52),
  "home/rewardsBgTabD.png": rewardsStrip(1006, 136, diamondStrip),

  "customer/card.png": file(300, 180, redCard(300, 180)),
  "customer/card-new.png": file(343, 220, redCard(343, 220)),
  "customer/card-diamond.png": file(300, 180, diamondCard(300, 180)),
  "customer/card-diamond-new.png": file(343, 220, diamondCard(343, 220)),
  "customer/card-visa.png": bankCard("#1A1F71", ["#222883", "#2B3296"]),
  "customer/card-mastercard.png": bankCard("#2A2523", ["#38302C", "#4A3B32"]),
  "customer/card-jcb.png": bankCard("#0B5F4B", ["#0F6E58", "#157E66"]),
  "customer/card-amex.png": bankCard("#0A6CBC", ["#1579CB", "#2388DA"]),

  "checkout/Background.png": file(
    343,
    212,
    clipped(
      343,
      212,
      12,
      s.box(0, 0, 343, 212, "#FFF5F7") +
        angleAt(196, -20, 252, s.blush) +
        s.shade(282, 186, 46, 0.08) +
        s.put(s.bag(s.ink, "#000000", s.white, s.red), 272, 122, 64) +
        s.put(s.bag(), 210, 106, 80),
    ),
  ),
  "checkout/NoticeBox.png": file(343, 96, s.box(0, 0, 343, 96, "#F3F3F3", 12)),
  "checkout/ButtonNoticeBox.png": file(343, 48, s.box(0, 0, 343, 48, "#F3F3F3", 12)),

  "more/exchange_success.png": file(
    200,
    200,
    s.disc(100, 100, 92, s.blush) +
      s.shade(100, 166, 56) +
      s.put(s.gift(), 48, 62, 104) +
      s.put(s.coin(), 24, 116, 46) +
      s.put(s.tick(), 124, 112, 52) +
      confetti([
        [40, 46, s.gold],
        [66, 26, s.red],
        [128, 24, s.teal],
        [156, 50, s.red],
        [30, 84, s.teal],
        [166, 88, s.gold],
      ]),
  ),

  "onBoard/img_on_board_1.png": scene(
    s.shade(160, 258, 118) +
      s.put(s.shopFront(), 60, 58, 200) +
      s.put(s.plant(), 22, 190, 68) +
      s.put(s.bag(), 226, 186, 74),
  ),
  "onBoard/img_on_board_2.png": scene(
    s.shade(164, 252, 112) +
      s.put(s.truck(), 52, 76, 190) +
      s.stroke("M22 130h24M12 156h34M26 182h20", s.rose, 5) +
      s.put(s.pin(), 232, 58, 60) +
      s.put(s.gift(s.gold), 246, 198, 54),
    s.cream,
  ),
  "onBoard/img_on_board_3.png": scene(
    s.shade(160, 272, 104) +
      `<g transform="rotate(-8 160 130) translate(46 62) scale(.66)">${redCard(343, 220)}</g>` +
      s.put(s.gift(s.ink, s.red), 66, 208, 62) +
      s.put(s.coin(), 150, 228, 42) +
      s.put(s.coin(), 196, 208, 62),
  ),
  "onBoard/img_on_board_4.png": scene(
    s.shade(160, 282, 84) +
      s.put(
        s.phone(
          s.put(s.blouse(), 33, 18, 34) +
            s.box(33, 56, 34, 4, s.ink, 2) +
            s.box(33, 63, 22, 3, "#D4D5D9", 1.5) +
            s.box(33, 78, 34, 10, s.red, 5),
        ),
        50,
        50,
        220,
      ) +
      s.put(s.handbag(), 22, 206, 78) +
      s.put(s.tick(), 214, 70, 54),
    s.cream,
  ),

  "catalog/cat-2.png": file(
    240,
    240,
    s.box(0, 0, 240, 240, s.cream, 16) +
      s.shade(120, 206, 80) +
      s.put(s.blouse(), 28, 36, 128) +
      s.put(s.handbag(), 128, 116, 92),
  ),
  "catalog/blouse.png": product(s.blouse(), s.cream, 220),
  "catalog/sneaker.png": product(s.sneaker(), s.blush, 220),
  "catalog/handbag.png": product(s.handbag(), s.cream),
  "catalog/Intersection1.png": product(s.perfume(), "#F3F3F3"),
  "cart/productExample.png": product(s.lamp(), s.cream, 220),
  "catalog/click-collect-image.png": file(
    343,
    200,
    s.box(0, 0, 343, 200, s.blush, 12) +
      s.shade(170, 180, 130) +
      s.put(s.shopFront(), 88, 14, 166) +
      s.put(s.pin(), 254, 20, 62) +
      s.put(s.bag(), 26, 110, 72),
  ),
  "catalog/caraMengukur.png": file(
    343,
    300,
    s.box(0, 0, 343, 300, s.cream, 12) +
      s.put(s.blouse(s.rose, s.rose), 56, 40, 230) +
      s.stroke("M124 150h94m-88-6-6 6 6 6m82-12 6 6-6 6M300 86v178m-6-172 6-6 6 6m-12 166 6 6 6-6", s.ink, 2) +
      label("Lebar dada", 171, 172, 13, s.ink, 'text-anchor="middle" font-weight="600"') +
      label("Panjang", 292, 282, 13, s.ink, 'text-anchor="middle" font-weight="600"'),
  ),

  "brandpopular/Anak.png": department(s.teddy(), s.blush),
  "brandpopular/Wanita.png": department(s.handbag(), s.cream),
  "brandpopular/Pria.png": department(s.sneaker(), "#E8EEF0"),
  "brandpopular/Rumah.png": department(s.lamp(s.ink), s.sand),

  "promo/hero_promo.png": file(
    343,
    180,
    clipped(
      343,
      180,
      12,
      s.box(0, 0, 343, 180, s.red) +
        angleAt(150, -36, 252, s.wine) +
        label("Promo", 24, 78, 34, s.white, 'font-weight="700"') +
        label("spesial", 24, 114, 34, s.white, 'font-weight="700"') +
        label("untuk kamu hari ini", 25, 140, 12, s.white, 'font-weight="500"') +
        s.shade(252, 158, 66, 0.25) +
        s.put(s.gift(s.white, s.gold), 188, 54, 104) +
        s.put(s.bag(s.ink, "#000000"), 264, 84, 74),
    ),
  ),
  "home/artboard_11_xxxhdpi.png": file(
    343,
    120,
    clipped(
      343,
      120,
      12,
      s.box(0, 0, 343, 120, s.cream) +
        angleAt(190, -24, 168, s.sand) +
        label("Jangan ketinggalan", 20, 52, 17, s.ink, 'font-weight="700"') +
        label("Nyalakan notifikasi untuk info promo", 20, 74, 10, s.ink, 'font-weight="500"') +
        s.put(s.bag(), 246, 24, 82) +
        s.disc(322, 34, 13, s.ink) +
        label("1", 322, 39.5, 15, s.white, 'text-anchor="middle" font-weight="700"'),
    ),
  ),
};

/** Stands where a product's own picture is missing or still on its way. */
export const placeholder = {
  width: 300,
  height: 375,
  drawing: s.box(0, 0, 300, 375, "#F3F3F3") + markup(monogram("#D2D2D2"), 100, 137, 100, 100),
};
