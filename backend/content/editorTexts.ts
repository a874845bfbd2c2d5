// Texts as the shop's editors write them, with the forms that the page builder, Word and Excel produce.

/**
 * The page builder saves the styles of a text in one element, and only these styles hide the parts that an editor has
 * switched off.
 */
export const dressCarePanel = `<style>#html-body [data-pb-style=AB12CDE]{background-color:#000;padding:20px 0}#html-body [data-pb-style=FG34HIJ]{display:none}</style>
<div data-content-type="row" data-appearance="contained" data-element="main"><div data-enable-parallax="0" data-element="inner" data-pb-style="AB12CDE">
<div data-content-type="text" data-appearance="default" data-element="main"><p><span style="color: #ffffff;">Katun&nbsp;lembut &ndash; mudah dicuci</span></p></div>
<div data-content-type="text" data-appearance="default" data-element="main" data-pb-style="FG34HIJ"><p>Promo ini sudah berakhir</p></div>
<div data-content-type="products" data-appearance="grid" data-element="main">{{widget type="Magento\\CatalogWidget\\Block\\Product\\ProductsList" products_count="5" condition_option="sku" condition_option_value="100001,100002"}}</div>
</div></div>`;

const measurements = ["Ukuran", "Dada", "Panjang", "Lengan", "Bahu", "Pinggang", "Pinggul"];

export const dressMeasurementTable = `<p class="MsoNormal" style="margin-bottom:0in;text-align:justify;mso-pagination:none"><b><span lang="IN" style="font-size:12.0pt;font-family:&quot;Times New Roman&quot;,serif;mso-ansi-language:IN">Ukuran&nbsp;dalam&nbsp;cm<o:p></o:p></span></b></p>
<table border="0" cellpadding="0" cellspacing="0" width="832" style="border-collapse:collapse;width:624pt"><colgroup><col width="64" style="width:48pt"><col width="128" span="6" style="mso-width-source:userset;width:96pt"></colgroup><tbody><tr height="20" style="height:15.0pt">${measurements.map((name) => `<td class="xl65" style="border:.5pt solid windowtext">${name}</td>`).join("")}</tr></tbody></table>`;

export const contactLinks = `<p>Tanya kami: <a href="whatsapp://send?phone=6281200000000&amp;text=Halo%20Kelvanti">WhatsApp</a>, <a href="tel:+62210000000">telepon</a>.
Lihat juga <a href="/wanita.html?utm_source=promo">wanita</a>, <a href="pria.html">pria</a>, <a href="{{store url='anak.html'}}">anak</a>, <a href="{{store url="rumah.html"}}">rumah</a>,
<a href="{{config path="web/secure/base_url"}}">beranda</a>,
<a href="www.kelvanti.example/sale">promo</a> dan <a href="//kelvanti.example/a">berita</a>.</p>`;

/** The page builder's form suggests this height for a coloured row. */
export const fullScreenPanel =
  '<div style="background-color: #f3ece4; min-height: 100vh; padding: 24px 16px"><p>Terima kasih sudah berbelanja bersama kami tahun ini.</p></div>';
