// Draws the application's pictures. The keys of `pictureFiles` are paths in `app/theme/assets/image`.

import { iconArtwork as icons } from "../../app/theme/artwork/iconArtwork.ts";
import { letteringPaths } from "../../app/theme/artwork/letteringPaths.ts";
import { drawMonogram, drawWordmark } from "../../app/theme/artwork/logoArtwork.ts";
import { drawBrandLogoOnColor, drawBrandLogoOnWhite } from "../../app/theme/artwork/paymentArtwork.ts";
import { artworkToSvg } from "./artworkToSvg.ts";
import {
  createBankCardPicture,
  createCardPicture,
  createDepartmentTile,
  createDiamondCard,
  createIconPicture,
  createLogoPicture,
  createOnboardingPicture,
  createPicture,
  createProductPicture,
  createRedCard,
  createRewardsBackground,
  createWalletLogoPicture,
  drawConfetti,
  drawLogoAngle,
  drawText,
  type PictureFile,
} from "./pictureTemplates.ts";
import {
  blush,
  cream,
  drawBag,
  drawBlouse,
  drawBox,
  drawCoin,
  drawDisc,
  drawGift,
  drawHandbag,
  drawLamp,
  drawMapPin,
  drawPerfume,
  drawPhone,
  drawPlant,
  drawShadow,
  drawShopFront,
  drawSneaker,
  drawTeddy,
  drawTick,
  drawTruck,
  fillPath,
  gold,
  ink,
  placeObject,
  red,
  rose,
  sand,
  strokePath,
  teal,
  white,
  wine,
} from "./scenery.ts";

/**
 * From light to dark, in the order that `createRewardsBackground` reads: the background, the first
 * angle, the second angle and the band, then the border. Changing the order would put the darkest
 * shade behind the black text.
 */
const redRewardsColors = ["#FFF5F7", "#FDE6EA", "#FBD3DA", "#F8B8C4"];
/**
 * The same four roles as above. The backgrounds with these colours are made without a band, so the
 * third colour appears only in the second angle.
 */
const diamondRewardsColors = ["#F4F8F9", "#E3EFF1", "#D2E6E9", "#A9CDD3"];

/**
 * Each key is also the name of the file to write, and versions at other scales get their suffix
 * before ".png", so a key needs that ending. Renaming a key makes a new file and leaves the old
 * one in the folder. All drawings are built as soon as this module loads, while the rendering
 * happens later in make.ts. Within an entry, the parts are listed from back to front. Square
 * artworks are centred by equal margins: in "logo/app_icon.png", 222 + 580 + 222 gives the full
 * 1024.
 */
export const pictureFiles: Record<string, PictureFile> = {
  "home/ic_home.png": createIconPicture(icons.HomeInactiveSVG),
  "catalog/ic_catalog.png": createIconPicture(icons.CatalogInactiveSVG),
  "shipping/airport_shuttle_black_24dp.png": createIconPicture(icons.TruckSVG),
  "storeLocator/storefront_black_24dp.png": createIconPicture(icons.Storefront),
  "message/textsms_black_24dp.png": createIconPicture(icons.ChatMessageSVG),
  "favourite/favorite_border_black_24dp.png": createIconPicture(icons.FavouriteSVG),
  "shoppingCart/mall_black_24dp.png": createIconPicture(icons.ShoppingBagSVG),
  "down/ic_down_filled_black.png": createPicture(
    24,
    24,
    fillPath("M7 10h10l-5 5.5z", ink, `stroke="${ink}" stroke-linejoin="round"`),
  ),
  "up/ic_up_filled_black.png": createPicture(
    24,
    24,
    fillPath("M7 14.5h10L12 9z", ink, `stroke="${ink}" stroke-linejoin="round"`),
  ),
  "paymentMethod/DownArrow.png": createPicture(16, 16, artworkToSvg(icons.ChevronDownSVG, 0, 4, 16, 8)),
  "paymentMethod/UpArrow.png": createPicture(16, 16, artworkToSvg(icons.ChevronUpSVG, 0, 4, 16, 8)),
  "right/chevron-right.png": createPicture(16, 16, artworkToSvg(icons.ChevronRightSVG, 4, 0, 8, 16)),
  "customer/edit.png": createIconPicture(icons.PencilLine, 20),
  "cart/Info.png": createIconPicture(icons.Information, 16),
  "cart/Commerce.png": createIconPicture(icons.BrandIcon, 16),
  "cart/Time.png": createIconPicture(icons.ClockGraySVG, 16),
  "paymentMethod/member_qr.png": createIconPicture(icons.QrCodeSVG, 16),

  "logo/logo-01.png": createPicture(135, 24, artworkToSvg(drawWordmark(red), 0, 2, 131, 20)),
  "logo/kelvanti_icon.png": createPicture(
    120,
    120,
    drawBox(0, 0, 120, 120, red, 26) + artworkToSvg(drawMonogram(white), 26, 26, 68, 68),
  ),
  // Application icons have a wide margin, because each phone crops them to a different shape. Android puts
  // `app_icon_front.png` on a coloured background, and may crop a third of the picture.
  "logo/app_icon.png": createPicture(
    1024,
    1024,
    drawBox(0, 0, 1024, 1024, red) + artworkToSvg(drawMonogram(white), 222, 222, 580, 580),
    [1],
  ),
  "logo/app_icon_front.png": createPicture(1024, 1024, artworkToSvg(drawMonogram(white), 302, 302, 420, 420), [1]),
  "logo/logoWhite.png": createPicture(
    100,
    100,
    artworkToSvg(drawMonogram(white), 23, 10, 54, 54) + artworkToSvg(drawWordmark(white), 5, 77, 90, 13.8),
  ),

  "home/button_live_chat.png": createPicture(
    40,
    40,
    [19.5, 19, 18.5].map((r) => `<circle cx="20" cy="20.5" r="${r}" fill="#000" opacity=".07"/>`).join("") +
      artworkToSvg(icons.LiveChatHomeSVG, 2, 1.5, 36, 36),
  ),
  "social/facebook.png": createIconPicture(icons.FacebookSVG, 20),
  "social/google.png": createIconPicture(icons.GoogleSVG, 20),
  "home/instagram.png": createPicture(
    32,
    32,
    artworkToSvg(icons.instagramIconSVG, 0, 0, 32, 32).replace("#D6249F", "#000000"),
  ),

  "paymentMethod/bca_bank.png": createLogoPicture(drawBrandLogoOnWhite("bca")),
  "paymentMethod/permata_bank.png": createLogoPicture(drawBrandLogoOnWhite("permata")),
  "paymentMethod/mandiri_bank.png": createLogoPicture(drawBrandLogoOnWhite("mandiri")),
  "paymentMethod/bri_bank.png": createLogoPicture(drawBrandLogoOnWhite("bri")),
  "paymentMethod/bni_bank.png": createLogoPicture(drawBrandLogoOnWhite("bni")),
  "checkout/BRIVA.png": createLogoPicture(drawBrandLogoOnWhite("bri")),
  "order/image_bca.png": createLogoPicture(drawBrandLogoOnWhite("bca")),
  "paymentMethod/ovo_wallet.png": createLogoPicture(drawBrandLogoOnColor("ovo")),
  "paymentMethod/gopay_logo.png": createWalletLogoPicture("#00AED6", letteringPaths.gopay),
  "paymentMethod/ovo_logo.png": createWalletLogoPicture("#4C2A86", letteringPaths.ovo),

  "home/rewardsCard.png": createLogoPicture(icons.RedCard),
  "home/rewardsBg.png": createRewardsBackground(347, 116, redRewardsColors, 38),
  "home/DrewardsBg.png": createRewardsBackground(347, 85, diamondRewardsColors),
  "home/rewardsBgTab.png": createRewardsBackground(1006, 176, redRewardsColors, 52),
  "home/rewardsBgTabD.png": createRewardsBackground(1006, 136, diamondRewardsColors),

  "customer/card.png": createRedCard(300, 180),
  "customer/card-new.png": createRedCard(343, 220),
  "customer/card-diamond.png": createDiamondCard(300, 180),
  "customer/card-diamond-new.png": createDiamondCard(343, 220),
  "customer/card-visa.png": createBankCardPicture("#1A1F71", ["#222883", "#2B3296"]),
  "customer/card-mastercard.png": createBankCardPicture("#2A2523", ["#38302C", "#4A3B32"]),
  "customer/card-jcb.png": createBankCardPicture("#0B5F4B", ["#0F6E58", "#157E66"]),
  "customer/card-amex.png": createBankCardPicture("#0A6CBC", ["#1579CB", "#2388DA"]),

  "checkout/Background.png": createCardPicture(
    { width: 343, height: 212, color: "#FFF5F7" },
    drawLogoAngle(196, -20, 252, blush) +
      drawShadow(282, 186, 46, 0.08) +
      placeObject(drawBag(ink, "#000000", white, red), 272, 122, 64) +
      placeObject(drawBag(), 210, 106, 80),
  ),
  "checkout/NoticeBox.png": createPicture(343, 96, drawBox(0, 0, 343, 96, "#F3F3F3", 12)),
  "checkout/ButtonNoticeBox.png": createPicture(343, 48, drawBox(0, 0, 343, 48, "#F3F3F3", 12)),

  "more/exchange_success.png": createPicture(
    200,
    200,
    drawDisc(100, 100, 92, blush) +
      drawShadow(100, 166, 56) +
      placeObject(drawGift(), 48, 62, 104) +
      placeObject(drawCoin(), 24, 116, 46) +
      placeObject(drawTick(), 124, 112, 52) +
      drawConfetti([
        [40, 46, gold],
        [66, 26, red],
        [128, 24, teal],
        [156, 50, red],
        [30, 84, teal],
        [166, 88, gold],
      ]),
  ),

  "onBoard/img_on_board_1.png": createOnboardingPicture(
    drawShadow(160, 258, 118) +
      placeObject(drawShopFront(), 60, 58, 200) +
      placeObject(drawPlant(), 22, 190, 68) +
      placeObject(drawBag(), 226, 186, 74),
  ),
  "onBoard/img_on_board_2.png": createOnboardingPicture(
    drawShadow(164, 252, 112) +
      placeObject(drawTruck(), 52, 76, 190) +
      strokePath("M22 130h24M12 156h34M26 182h20", rose, 5) +
      placeObject(drawMapPin(), 232, 58, 60) +
      placeObject(drawGift(gold), 246, 198, 54),
    cream,
  ),
  "onBoard/img_on_board_3.png": createOnboardingPicture(
    drawShadow(160, 272, 104) +
      `<g transform="rotate(-8 160 130) translate(46 62) scale(.66)">${createRedCard(343, 220).drawing}</g>` +
      placeObject(drawGift(ink, red), 66, 208, 62) +
      placeObject(drawCoin(), 150, 228, 42) +
      placeObject(drawCoin(), 196, 208, 62),
  ),
  "onBoard/img_on_board_4.png": createOnboardingPicture(
    drawShadow(160, 282, 84) +
      placeObject(
        drawPhone(
          placeObject(drawBlouse(), 33, 18, 34) +
            drawBox(33, 56, 34, 4, ink, 2) +
            drawBox(33, 63, 22, 3, "#D4D5D9", 1.5) +
            drawBox(33, 78, 34, 10, red, 5),
        ),
        50,
        50,
        220,
      ) +
      placeObject(drawHandbag(), 22, 206, 78) +
      placeObject(drawTick(), 214, 70, 54),
    cream,
  ),

  "catalog/cat-2.png": createPicture(
    240,
    240,
    drawBox(0, 0, 240, 240, cream, 16) +
      drawShadow(120, 206, 80) +
      placeObject(drawBlouse(), 28, 36, 128) +
      placeObject(drawHandbag(), 128, 116, 92),
  ),
  "catalog/blouse.png": createProductPicture(drawBlouse(), cream, 220),
  "catalog/sneaker.png": createProductPicture(drawSneaker(), blush, 220),
  "catalog/handbag.png": createProductPicture(drawHandbag(), cream),
  "catalog/Intersection1.png": createProductPicture(drawPerfume(), "#F3F3F3"),
  "cart/productExample.png": createProductPicture(drawLamp(), cream, 220),
  "catalog/click-collect-image.png": createPicture(
    343,
    200,
    drawBox(0, 0, 343, 200, blush, 12) +
      drawShadow(170, 180, 130) +
      placeObject(drawShopFront(), 88, 14, 166) +
      placeObject(drawMapPin(), 254, 20, 62) +
      placeObject(drawBag(), 26, 110, 72),
  ),
  "catalog/caraMengukur.png": createPicture(
    343,
    300,
    drawBox(0, 0, 343, 300, cream, 12) +
      placeObject(drawBlouse(rose, rose), 56, 40, 230) +
      strokePath("M124 150h94m-88-6-6 6 6 6m82-12 6 6-6 6M300 86v178m-6-172 6-6 6 6m-12 166 6 6 6-6", ink, 2) +
      drawText("Lebar dada", 171, 172, 13, ink, 'text-anchor="middle" font-weight="600"') +
      drawText("Panjang", 292, 282, 13, ink, 'text-anchor="middle" font-weight="600"'),
  ),

  "brandpopular/Anak.png": createDepartmentTile(drawTeddy(), blush),
  "brandpopular/Wanita.png": createDepartmentTile(drawHandbag(), cream),
  "brandpopular/Pria.png": createDepartmentTile(drawSneaker(), "#E8EEF0"),
  "brandpopular/Rumah.png": createDepartmentTile(drawLamp(ink), sand),

  "promo/hero_promo.png": createCardPicture(
    { width: 343, height: 180, color: red },
    drawLogoAngle(150, -36, 252, wine) +
      drawText("Promo", 24, 78, 34, white, 'font-weight="700"') +
      drawText("spesial", 24, 114, 34, white, 'font-weight="700"') +
      drawText("untuk kamu hari ini", 25, 140, 12, white, 'font-weight="500"') +
      drawShadow(252, 158, 66, 0.25) +
      placeObject(drawGift(white, gold), 188, 54, 104) +
      placeObject(drawBag(ink, "#000000"), 264, 84, 74),
  ),
  "home/artboard_11_xxxhdpi.png": createCardPicture(
    { width: 343, height: 120, color: cream },
    drawLogoAngle(190, -24, 168, sand) +
      drawText("Jangan ketinggalan", 20, 52, 17, ink, 'font-weight="700"') +
      drawText("Nyalakan notifikasi untuk info promo", 20, 74, 10, ink, 'font-weight="500"') +
      placeObject(drawBag(), 246, 24, 82) +
      drawDisc(322, 34, 13, ink) +
      drawText("1", 322, 39.5, 15, white, 'text-anchor="middle" font-weight="700"'),
  ),
};

/** Shown while a product's picture is loading or if it is missing. */
export const placeholder = {
  width: 300,
  height: 375,
  drawing: drawBox(0, 0, 300, 375, "#F3F3F3") + artworkToSvg(drawMonogram("#D2D2D2"), 100, 137, 100, 100),
};
