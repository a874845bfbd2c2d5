import { keepTypes, type RecordType, withRequiredKey } from "../../gateway/transformClass";

/**
 * The id of a province, city or district. Don't convert it: the back end sends some ids as numbers and others as texts,
 * and expects the same type again.
 */
export const areaId = keepTypes<number | string>();
const areaNames = { code: "", name: "", default_name: "" };

export const provinceRecord = withRequiredKey("region_id", { region_id: areaId, ...areaNames });
export type Province = RecordType<typeof provinceRecord>;

export const cityRecord = withRequiredKey("city_id", { city_id: areaId, ...areaNames });
export type City = RecordType<typeof cityRecord>;

export const districtRecord = withRequiredKey("district_id", { district_id: areaId, city_id: areaId, ...areaNames });
export type District = RecordType<typeof districtRecord>;
