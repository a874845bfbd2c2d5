// Draws the application's pictures. The keys of `pictureFiles` are paths in `app/theme/assets/image`.

import type { Artwork } from "../../app/theme/artwork/Artwork.ts";
import { iconArtwork as icons } from "../../app/theme/artwork/iconArtwork.ts";
import { letteringPaths } from "../../app/theme/artwork/letteringPaths.ts";
import { anglePath, drawMonogram, drawWordmark } from "../../app/theme/artwork/logoArtwork.ts";
import { drawBrandLogoOnColor, drawBrandLogoOnWhite } from "../../app/theme/artwork/paymentArtwork.ts";
import { gemShapes } from "../../app/theme/artwork/tierArtwork.ts";
import { artworkToSvg, shapeToSvg } from "./artworkToSvg.ts";
import * as s from "./scenery.ts";

export type PictureFile = {
  width: number;
  height: number;
  /** The resolutions of the picture. A scale of 2 doubles its width and height, and creates the file `…@2x.png`. */
  scales: readonly number[];
  drawing: string;
};

const createPicture = (width: number, height: number, drawing: string, scales = [1, 2, 3]): PictureFile => ({
  width,
  height,
  scales,
  drawing,
});

const drawIcon = (artwork: Artwork, size = 24) => createPicture(size, size, artworkToSvg(artwork, 0, 0, size, size));

const drawLogo = (artwork: Artwork) => createPicture(artwork.width, artwork.height, artworkToSvg(artwork));

/** Draws the "<" in the letter K of the shop's logo. `size` is the height. */
const drawLogoAngle = (x: number, y: number, size: number, color: string) =>
  `<path transform="translate(${x} ${y}) scale(${size / 100})" d="${anglePath}" fill="${color}"/>`;

const drawGem = (x: number, y: number, width: number) =>
  `<g transform="translate(${x} ${y}) scale(${width / 24})">${gemShapes.map(shapeToSvg).join("")}</g>`;

const drawText = (text: string, x: number, y: number, size: number, fill: string, attributes = "") =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" font-family="Poppins" ${attributes}>${text}</text>`;

const clipToRoundedCorners = (width: number, height: number, radius: number, content: string) =>
  `<clipPath id="edge"><rect width="${width}" height="${height}" rx="${radius}"/></clipPath><g clip-path="url(#edge)">${content}</g>`;

function drawMemberCard(
  width: number,
  height: number,
  colors: { background: string; pattern: string[] },
  emblem: string,
  tier: string,
) {
  const pattern = colors.pattern.map((color, index) =>
    drawLogoAngle(width * 0.36 + index * 62, -height * 0.2, height * 1.4, color),
  );
  return clipToRoundedCorners(
    width,
    height,
    10,
    s.drawBox(0, 0, width, height, colors.background) +
      pattern.join("") +
      artworkToSvg(drawWordmark(s.white), 25, 26, 105, 16) +
      emblem +
      drawText(tier, 25, height - 26, 11, s.white, 'font-weight="600" letter-spacing="2.4"'),
  );
}

const drawRedCard = (width: number, height: number) =>
  drawMemberCard(
    width,
    height,
    { background: "#E4002B", pattern: ["#D4002A", "#C30027", "#B00023"] },
    artworkToSvg(drawMonogram(s.white), width - 68, height - 66, 42, 42),
    "RED MEMBER",
  );

const drawDiamondCard = (width: number, height: number) =>
  drawMemberCard(
    width,
    height,
    { background: "#262130", pattern: ["#2F293B", "#393247", "#443C54"] },
    drawGem(width - 74, height - 64, 48),
    "DIAMOND MEMBER",
  );

const drawBankCard = (background: string, pattern: string[]) =>
  createPicture(
    300,
    180,
    clipToRoundedCorners(
      300,
      180,
      10,
      s.drawBox(0, 0, 300, 180, background) +
        pattern.map((color, index) => drawLogoAngle(120 + index * 52, -36, 252, color)).join("") +
        s.drawBox(242, 22, 36, 27, s.gold, 5) +
        s.strokePath("M242 31h11v9h-11m36-9h-11v9h11m-18-18v5m0 17v5", "#B98700", 1.2),
    ),
  );

/**
 * Draws a light background for black text. `bandHeight` adds a darker band at the bottom. There, members of the tier
 * Red see how much they must still spend to reach the next tier.
 */
function drawRewardsBackground(width: number, height: number, colors: string[], bandHeight = 0) {
  const [lightest = "", light = "", dark = "", darkest = ""] = colors;
  const content =
    s.drawBox(0, 0, width, height, lightest) +
    drawLogoAngle(width - height * 1.5, -height * 0.2, height * 1.4, light) +
    drawLogoAngle(width - height * 0.95, -height * 0.2, height * 1.4, dark) +
    (bandHeight ? s.drawBox(0, height - bandHeight, width, bandHeight, dark) : "");
  const border = `<rect x=".5" y=".5" width="${width - 1}" height="${height - 1}" rx="11.5" fill="none" stroke="${darkest}"/>`;
  const scales = width > 400 ? [1, 2] : [1, 2, 3];
  return createPicture(width, height, clipToRoundedCorners(width, height, 12, content) + border, scales);
}

const redStripColors = ["#FFF5F7", "#FDE6EA", "#FBD3DA", "#F8B8C4"];
const diamondStripColors = ["#F4F8F9", "#E3EFF1", "#D2E6E9", "#A9CDD3"];

const drawProductPhoto = (object: string, background: string, size = 190) =>
  createPicture(
    300,
    375,
    s.drawBox(0, 0, 300, 375, background) +
      s.fillPath("M0 285h300v90H0z", s.ink, 'opacity=".05"') +
      s.drawShadow(150, 196 + size / 2 + 4, size * 0.46) +
      s.placeObject(object, 150 - size / 2, 196 - size / 2, size),
    [1, 2],
  );

const drawDepartmentTile = (object: string, color: string) =>
  createPicture(
    160,
    160,
    s.drawBox(0, 0, 160, 160, color, 16) + s.drawShadow(80, 132, 46) + s.placeObject(object, 35, 40, 90),
  );

const drawOnboardingPicture = (content: string, color = s.blush) =>
  createPicture(320, 320, s.drawDisc(160, 160, 150, color) + content);

const drawConfetti = (points: [number, number, string][]) =>
  points
    .map(
      ([x, y, color], index) =>
        `<rect x="${x}" y="${y}" width="7" height="7" rx="${index % 2 ? 3.5 : 1.5}" fill="${color}" transform="rotate(${index * 25} ${x + 3} ${y + 3})"/>`,
    )
    .join("");

const drawWalletLogo = (color: string, namePath: string) =>
  createPicture(
    180,
    180,
    `${s.drawBox(0, 0, 180, 180, color, 36)}<g transform="translate(18 42) scale(3)">${s.fillPath(namePath, s.white)}</g>`,
  );

export const pictureFiles: Record<string, PictureFile> = {
  "home/ic_home.png": drawIcon(icons.HomeInactiveSVG),
  "catalog/ic_catalog.png": drawIcon(icons.CatalogInactiveSVG),
  "shipping/airport_shuttle_black_24dp.png": drawIcon(icons.TruckSVG),
  "storeLocator/storefront_black_24dp.png": drawIcon(icons.Storefront),
  "message/textsms_black_24dp.png": drawIcon(icons.ChatMessageSVG),
  "favourite/favorite_border_black_24dp.png": drawIcon(icons.FavouriteSVG),
  "shoppingCart/mall_black_24dp.png": drawIcon(icons.ShoppingBagSVG),
  "down/ic_down_filled_black.png": createPicture(
    24,
    24,
    s.fillPath("M7 10h10l-5 5.5z", s.ink, `stroke="${s.ink}" stroke-linejoin="round"`),
  ),
  "up/ic_up_filled_black.png": createPicture(
    24,
    24,
    s.fillPath("M7 14.5h10L12 9z", s.ink, `stroke="${s.ink}" stroke-linejoin="round"`),
  ),
  "paymentMethod/DownArrow.png": createPicture(16, 16, artworkToSvg(icons.ChevronDownSVG, 0, 4, 16, 8)),
  "paymentMethod/UpArrow.png": createPicture(16, 16, artworkToSvg(icons.ChevronUpSVG, 0, 4, 16, 8)),
  "right/chevron-right.png": createPicture(16, 16, artworkToSvg(icons.ChevronRightSVG, 4, 0, 8, 16)),
  "customer/edit.png": drawIcon(icons.PencilLine, 20),
  "cart/Info.png": drawIcon(icons.Information, 16),
  "cart/Commerce.png": drawIcon(icons.BrandIcon, 16),
  "cart/Time.png": drawIcon(icons.ClockGraySVG, 16),
  "paymentMethod/member_qr.png": drawIcon(icons.QrCodeSVG, 16),

  "logo/logo-01.png": createPicture(135, 24, artworkToSvg(drawWordmark(s.red), 0, 2, 131, 20)),
  "logo/kelvanti_icon.png": createPicture(
    120,
    120,
    s.drawBox(0, 0, 120, 120, s.red, 26) + artworkToSvg(drawMonogram(s.white), 26, 26, 68, 68),
  ),
  // Application icons have a wide margin, because each phone crops them to a different shape. Android puts
  // `app_icon_front.png` on a coloured background, and may crop a third of the picture.
  "logo/app_icon.png": createPicture(
    1024,
    1024,
    s.drawBox(0, 0, 1024, 1024, s.red) + artworkToSvg(drawMonogram(s.white), 222, 222, 580, 580),
    [1],
  ),
  "logo/app_icon_front.png": createPicture(1024, 1024, artworkToSvg(drawMonogram(s.white), 302, 302, 420, 420), [1]),
  "logo/logoWhite.png": createPicture(
    100,
    100,
    artworkToSvg(drawMonogram(s.white), 23, 10, 54, 54) + artworkToSvg(drawWordmark(s.white), 5, 77, 90, 13.8),
  ),

  "home/button_live_chat.png": createPicture(
    40,
    40,
    [19.5, 19, 18.5].map((r) => `<circle cx="20" cy="20.5" r="${r}" fill="#000" opacity=".07"/>`).join("") +
      artworkToSvg(icons.LiveChatHomeSVG, 2, 1.5, 36, 36),
  ),
  "social/facebook.png": drawIcon(icons.FacebookSVG, 20),
  "social/google.png": drawIcon(icons.GoogleSVG, 20),
  "home/instagram.png": createPicture(
    32,
    32,
    artworkToSvg({ ...icons.instagramIconSVG, shapes: () => icons.instagramIconSVG.shapes() }, 0, 0, 32, 32).replace(
      "#D6249F",
      "#000000",
    ),
  ),

  "paymentMethod/bca_bank.png": drawLogo(drawBrandLogoOnWhite("bca")),
  "paymentMethod/permata_bank.png": drawLogo(drawBrandLogoOnWhite("permata")),
  "paymentMethod/mandiri_bank.png": drawLogo(drawBrandLogoOnWhite("mandiri")),
  "paymentMethod/bri_bank.png": drawLogo(drawBrandLogoOnWhite("bri")),
  "paymentMethod/bni_bank.png": drawLogo(drawBrandLogoOnWhite("bni")),
  "checkout/BRIVA.png": drawLogo(drawBrandLogoOnWhite("bri")),
  "order/image_bca.png": drawLogo(drawBrandLogoOnWhite("bca")),
  "paymentMethod/ovo_wallet.png": drawLogo(drawBrandLogoOnColor("ovo")),
  "paymentMethod/gopay_logo.png": drawWalletLogo("#00AED6", letteringPaths.gopay),
  "paymentMethod/ovo_logo.png": drawWalletLogo("#4C2A86", letteringPaths.ovo),

  "home/rewardsCard.png": drawLogo(icons.RedCard),
  "home/rewardsBg.png": drawRewardsBackground(347, 116, redStripColors, 38),
  "home/DrewardsBg.png": drawRewardsBackground(347, 85, diamondStripColors),
  "home/rewardsBgTab.png": drawRewardsBackground(1006, 176, redStripColors, 52),
  "home/rewardsBgTabD.png": drawRewardsBackground(1006, 136, diamondStripColors),

  "customer/card.png": createPicture(300, 180, drawRedCard(300, 180)),
  "customer/card-new.png": createPicture(343, 220, drawRedCard(343, 220)),
  "customer/card-diamond.png": createPicture(300, 180, drawDiamondCard(300, 180)),
  "customer/card-diamond-new.png": createPicture(343, 220, drawDiamondCard(343, 220)),
  "customer/card-visa.png": drawBankCard("#1A1F71", ["#222883", "#2B3296"]),
  "customer/card-mastercard.png": drawBankCard("#2A2523", ["#38302C", "#4A3B32"]),
  "customer/card-jcb.png": drawBankCard("#0B5F4B", ["#0F6E58", "#157E66"]),
  "customer/card-amex.png": drawBankCard("#0A6CBC", ["#1579CB", "#2388DA"]),

  "checkout/Background.png": createPicture(
    343,
    212,
    clipToRoundedCorners(
      343,
      212,
      12,
      s.drawBox(0, 0, 343, 212, "#FFF5F7") +
        drawLogoAngle(196, -20, 252, s.blush) +
        s.drawShadow(282, 186, 46, 0.08) +
        s.placeObject(s.drawBag(s.ink, "#000000", s.white, s.red), 272, 122, 64) +
        s.placeObject(s.drawBag(), 210, 106, 80),
    ),
  ),
  "checkout/NoticeBox.png": createPicture(343, 96, s.drawBox(0, 0, 343, 96, "#F3F3F3", 12)),
  "checkout/ButtonNoticeBox.png": createPicture(343, 48, s.drawBox(0, 0, 343, 48, "#F3F3F3", 12)),

  "more/exchange_success.png": createPicture(
    200,
    200,
    s.drawDisc(100, 100, 92, s.blush) +
      s.drawShadow(100, 166, 56) +
      s.placeObject(s.drawGift(), 48, 62, 104) +
      s.placeObject(s.drawCoin(), 24, 116, 46) +
      s.placeObject(s.drawTick(), 124, 112, 52) +
      drawConfetti([
        [40, 46, s.gold],
        [66, 26, s.red],
        [128, 24, s.teal],
        [156, 50, s.red],
        [30, 84, s.teal],
        [166, 88, s.gold],
      ]),
  ),

  "onBoard/img_on_board_1.png": drawOnboardingPicture(
    s.drawShadow(160, 258, 118) +
      s.placeObject(s.drawShopFront(), 60, 58, 200) +
      s.placeObject(s.drawPlant(), 22, 190, 68) +
      s.placeObject(s.drawBag(), 226, 186, 74),
  ),
  "onBoard/img_on_board_2.png": drawOnboardingPicture(
    s.drawShadow(164, 252, 112) +
      s.placeObject(s.drawTruck(), 52, 76, 190) +
      s.strokePath("M22 130h24M12 156h34M26 182h20", s.rose, 5) +
      s.placeObject(s.drawMapPin(), 232, 58, 60) +
      s.placeObject(s.drawGift(s.gold), 246, 198, 54),
    s.cream,
  ),
  "onBoard/img_on_board_3.png": drawOnboardingPicture(
    s.drawShadow(160, 272, 104) +
      `<g transform="rotate(-8 160 130) translate(46 62) scale(.66)">${drawRedCard(343, 220)}</g>` +
      s.placeObject(s.drawGift(s.ink, s.red), 66, 208, 62) +
      s.placeObject(s.drawCoin(), 150, 228, 42) +
      s.placeObject(s.drawCoin(), 196, 208, 62),
  ),
  "onBoard/img_on_board_4.png": drawOnboardingPicture(
    s.drawShadow(160, 282, 84) +
      s.placeObject(
        s.drawPhone(
          s.placeObject(s.drawBlouse(), 33, 18, 34) +
            s.drawBox(33, 56, 34, 4, s.ink, 2) +
            s.drawBox(33, 63, 22, 3, "#D4D5D9", 1.5) +
            s.drawBox(33, 78, 34, 10, s.red, 5),
        ),
        50,
        50,
        220,
      ) +
      s.placeObject(s.drawHandbag(), 22, 206, 78) +
      s.placeObject(s.drawTick(), 214, 70, 54),
    s.cream,
  ),

  "catalog/cat-2.png": createPicture(
    240,
    240,
    s.drawBox(0, 0, 240, 240, s.cream, 16) +
      s.drawShadow(120, 206, 80) +
      s.placeObject(s.drawBlouse(), 28, 36, 128) +
      s.placeObject(s.drawHandbag(), 128, 116, 92),
  ),
  "catalog/blouse.png": drawProductPhoto(s.drawBlouse(), s.cream, 220),
  "catalog/sneaker.png": drawProductPhoto(s.drawSneaker(), s.blush, 220),
  "catalog/handbag.png": drawProductPhoto(s.drawHandbag(), s.cream),
  "catalog/Intersection1.png": drawProductPhoto(s.drawPerfume(), "#F3F3F3"),
  "cart/productExample.png": drawProductPhoto(s.drawLamp(), s.cream, 220),
  "catalog/click-collect-image.png": createPicture(
    343,
    200,
    s.drawBox(0, 0, 343, 200, s.blush, 12) +
      s.drawShadow(170, 180, 130) +
      s.placeObject(s.drawShopFront(), 88, 14, 166) +
      s.placeObject(s.drawMapPin(), 254, 20, 62) +
      s.placeObject(s.drawBag(), 26, 110, 72),
  ),
  "catalog/caraMengukur.png": createPicture(
    343,
    300,
    s.drawBox(0, 0, 343, 300, s.cream, 12) +
      s.placeObject(s.drawBlouse(s.rose, s.rose), 56, 40, 230) +
      s.strokePath("M124 150h94m-88-6-6 6 6 6m82-12 6 6-6 6M300 86v178m-6-172 6-6 6 6m-12 166 6 6 6-6", s.ink, 2) +
      drawText("Lebar dada", 171, 172, 13, s.ink, 'text-anchor="middle" font-weight="600"') +
      drawText("Panjang", 292, 282, 13, s.ink, 'text-anchor="middle" font-weight="600"'),
  ),

  "brandpopular/Anak.png": drawDepartmentTile(s.drawTeddy(), s.blush),
  "brandpopular/Wanita.png": drawDepartmentTile(s.drawHandbag(), s.cream),
  "brandpopular/Pria.png": drawDepartmentTile(s.drawSneaker(), "#E8EEF0"),
  "brandpopular/Rumah.png": drawDepartmentTile(s.drawLamp(s.ink), s.sand),

  "promo/hero_promo.png": createPicture(
    343,
    180,
    clipToRoundedCorners(
      343,
      180,
      12,
      s.drawBox(0, 0, 343, 180, s.red) +
        drawLogoAngle(150, -36, 252, s.wine) +
        drawText("Promo", 24, 78, 34, s.white, 'font-weight="700"') +
        drawText("spesial", 24, 114, 34, s.white, 'font-weight="700"') +
        drawText("untuk kamu hari ini", 25, 140, 12, s.white, 'font-weight="500"') +
        s.drawShadow(252, 158, 66, 0.25) +
        s.placeObject(s.drawGift(s.white, s.gold), 188, 54, 104) +
        s.placeObject(s.drawBag(s.ink, "#000000"), 264, 84, 74),
    ),
  ),
  "home/artboard_11_xxxhdpi.png": createPicture(
    343,
    120,
    clipToRoundedCorners(
      343,
      120,
      12,
      s.drawBox(0, 0, 343, 120, s.cream) +
        drawLogoAngle(190, -24, 168, s.sand) +
        drawText("Jangan ketinggalan", 20, 52, 17, s.ink, 'font-weight="700"') +
        drawText("Nyalakan notifikasi untuk info promo", 20, 74, 10, s.ink, 'font-weight="500"') +
        s.placeObject(s.drawBag(), 246, 24, 82) +
        s.drawDisc(322, 34, 13, s.ink) +
        drawText("1", 322, 39.5, 15, s.white, 'text-anchor="middle" font-weight="700"'),
    ),
  ),
};

/** Shown while a product's picture is loading or if it is missing. */
export const placeholder = {
  width: 300,
  height: 375,
  drawing: s.drawBox(0, 0, 300, 375, "#F3F3F3") + artworkToSvg(drawMonogram("#D2D2D2"), 100, 137, 100, 100),
};
