import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { MemoryGateway } from "../../gateway/MemoryGateway";
import { AttributeHelper } from "./AttributeHelper";

const blank = { label: " ", value: "" };
const attributes = [
  { attribute_code: "brand", options: [blank, { label: "Rumah D'Or", value: "901" }] },
  { attribute_code: "size", options: [blank, { label: "M", value: "167" }] },
  { attribute_code: "color", options: [blank, { label: "Navy", value: "52" }] },
];

beforeEach(() => {
  MemoryGateway.clear();
  MemoryGateway.set(MEMORY_GATEWAY.ATTRIBUTE_KEY, attributes);
});

test("finds labels by id, and brands by their name or by its spelling in links", () => {
  const helper = new AttributeHelper();
  expect([helper.getBrand("901"), helper.getSize(167), helper.getColor("unknown")]).toEqual(["Rumah D'Or", "M", ""]);
  expect([helper.getBrand(), helper.getSize(""), helper.getColor("")]).toEqual(["", "", ""]);
  expect(helper.getBrandId("rumah d'or")).toBe("901");
  expect(helper.getBrandIdbyName("Rumah_D_Or")).toBe("901");
  expect(helper.getBrandIdbyName("Rumah D'Or")).toBe("");
});

test("uses the labels of an updated attribute set", () => {
  expect(new AttributeHelper().getSize("167")).toBe("M");
  MemoryGateway.set(MEMORY_GATEWAY.ATTRIBUTE_KEY, [
    { attribute_code: "size", options: [{ label: "L", value: "167" }] },
  ]);
  expect(new AttributeHelper().getSize("167")).toBe("L");
  MemoryGateway.clear();
  expect(new AttributeHelper().getSize("167")).toBe("");
});

test("returns white for a colour without a colour code", () => {
  expect(AttributeHelper.getHexColor("52")).toBe("#ffffff");
  MemoryGateway.set(MEMORY_GATEWAY.COLOR_ATTRIBUTE_KEY, [
    { value: "52", label: "#1b2a49" },
    { value: "53", label: "/b/l/black-white.jpg" },
    { value: "54", label: "" },
  ]);
  expect(["52", "53", "54"].map(AttributeHelper.getHexColor)).toEqual(["#1b2a49", "#ffffff", "#ffffff"]);
});
