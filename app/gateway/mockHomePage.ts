import { environments } from "../config/environments";

const host = environments.Integration.endpoint;

const createNumberRange = (count: number, first = 0) => Array.from({ length: count }, (_, index) => first + index);

const createSampleSlide = (file: string, category: string, slide_name = "") => ({
  type: "slide",
  slide: {
    link_type: "category",
    link_type_value: category,
    media: `${host}/media/wysiwyg/${file}`,
    media_type: "image",
    subtitle: "",
    slide_name,
    children: [],
  },
  children: [],
});

const createSampleSlider = ({ moves, children }: { moves: boolean; children: object[] }) => ({
  type: "slider",
  options: { infinite_loop: moves, show_arrows: moves, max_height: "300px", min_height: "100px" },
  children,
});

const productNames = ["Kemeja Linen", "Celana Chino", "Gaun Batik", "Jaket Denim", "Tas Kulit"];

function createSampleProduct(index: number) {
  const id = 100 + index * 20;
  const sku = String(100_000_000 + id);
  const name = `${productNames[index % productNames.length]} ${index + 1}`;
  const price = 200_000 + index * 10_000;
  const categories = createNumberRange(13 + ((index * 7) % 39), 10);
  const files = createNumberRange(1 + (index % 5), 1).map((picture) => `/z/o/zor_${sku}_${picture}.jpg`);
  const [first, second] = files;
  const option = (optionId: number, attribute_id: string, label: string, position: number, valueIds: number[]) => ({
    id: optionId,
    attribute_id,
    label,
    position,
    values: valueIds.map((value_index) => ({ value_index })),
    product_id: id,
  });
  const attributes = {
    description: `<p>${name}, nyaman dipakai sehari-hari.</p>`,
    image: first,
    url_key: `product_detail_zor_${sku}`,
    small_image: first,
    options_container: "container2",
    business_model: index % 2 ? "CV" : "DP",
    thumbnail: first,
    channel: "150",
    updated_date: "10/23/2020",
    rms_tag: "CREATE",
    hierarchy: "1/12/120/1201/3",
    hovered: second,
    msrp_display_actual_price_type: "0",
    brand: String(901 + (index % 3)),
    required_options: "0",
    has_options: "0",
    tax_class_id: "2",
    category_ids: categories.map(String),
    is_returnable: "2",
    disallow_clickncollect: "0",
  };
  return {
    id,
    sku,
    name,
    attribute_set_id: 13,
    price,
    status: 1,
    visibility: 4,
    type_id: "configurable",
    created_at: "2020-10-22 10:05:56",
    updated_at: "2020-10-23 08:11:02",
    weight: 1,
    extension_attributes: {
      website_ids: [1],
      category_links: categories.map((category, position) => ({ position, category_id: String(category) })),
      configurable_product_options: [
        option(2 * id + 1, "277", "Color", 1, [52 + (index % 4)]),
        option(2 * id, "558", "Size", 0, createNumberRange(3, 167)),
      ],
      configurable_product_links: createNumberRange(1 + ((index * 5) % 18), id + 1),
      final_price: String(Math.round((price * (80 - ((index * 7) % 51))) / 100)),
    },
    product_links: [],
    options: [],
    media_gallery_entries: files.map((file, place) => ({
      id: 10 * id + place,
      media_type: "image",
      label: "",
      position: place + 1,
      disabled: false,
      types: [["image", "small_image", "thumbnail"], ["hovered"]][place] ?? [],
      file,
    })),
    tier_prices: [],
    custom_attributes: Object.entries(attributes)
      .filter(([, value]) => value !== undefined)
      .map(([attribute_code, value]) => ({ attribute_code, value })),
  };
}

const createSampleHeading = (text: string) => ({
  type: "heading",
  options: { heading_size: "h2", align: "left" },
  heading: { text, children: [] },
  children: [],
});

const message =
  '<p style="text-align: center;"><span style="color: #ffffff;"><strong>Gratis ongkir</strong> Jabodetabek &amp; Bandung</span></p>';

const countdown = {
  type: "countdown",
  countdown: { title: "Flash Sale", active: true, time_left: 44_489, children: [] },
  children: [],
};

export const mockHomePage = {
  type: "root",
  children: [
    {
      type: "row",
      children: [
        createSampleSlider({
          moves: true,
          children: ["5441", "5442", "5443", "10231"].map((id) => createSampleSlide(`banner-${id}.jpg`, id)),
        }),
      ],
    },
    {
      type: "row",
      options: { background_color: "rgb(0, 0, 0)" },
      children: [{ type: "text", text: { text: message, children: [] }, children: [] }],
    },
    {
      type: "row",
      children: [
        { type: "text", text: { children: [countdown] }, children: [] },
        createSampleSlider({
          moves: false,
          children: ["Gajian", "Tengah Malam", "Akhir Pekan"].map((title, index) =>
            createSampleSlide(`sale-${index}.png`, "5450", title),
          ),
        }),
      ],
    },
    {
      type: "row",
      children: [
        createSampleHeading("Pilihan Minggu Ini"),
        {
          type: "products",
          options: { appearance: "carousel" },
          children: createNumberRange(15).map((index) => ({
            type: "product",
            product: createSampleProduct(index),
            children: [],
          })),
        },
      ],
    },
    { type: "row", children: [createSampleHeading("Sampai jumpa di toko")] },
  ],
};
