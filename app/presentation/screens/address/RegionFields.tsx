import { useEffect } from "react";
import { useWatch } from "react-hook-form";
import { useLoad } from "../../../data/useLoad";
import { type AddressFormValues, type AreaOption, toAreaOption } from "../../../domain/member/address";
import { getCities, getDistricts, getProvinces } from "../../../state/general";
import { getString } from "../../../theme/getString";
import { PickerField } from "../../components/form/PickerField";
import type { ShopForm } from "../../components/form/useShopForm";

export function RegionFields({ form }: { form: ShopForm<AddressFormValues> }) {
  const [province, city]: (AreaOption | null)[] = useWatch({
    control: form.internals.control,
    name: ["province", "city"],
  });
  const provinces = useLoad(getProvinces);
  const cities = useLoad(getCities, province?.key);
  const districts = useLoad(getDistricts, city?.key);
  const provinceOptions = provinces.data?.map((area) => toAreaOption(area.region_id, area));
  const cityOptions = cities.data?.map((area) => toAreaOption(area.city_id, area));
  const districtOptions = districts.data?.map((area) => toAreaOption(area.district_id, area));
  useReplaceOutdatedArea(form, "province", provinceOptions);
  useReplaceOutdatedArea(form, "city", cityOptions);
  useReplaceOutdatedArea(form, "district", districtOptions);

  return (
    <>
      <PickerField
        form={form}
        name="province"
        label={getString("province")}
        placeholder={getString("selectProvince")}
        title={getString("selectProvince").toUpperCase()}
        options={provinceOptions}
        onRetry={provinces.error && provinces.reload}
        onPick={({ key }) => {
          if (key === province?.key) return;
          form.setValue("city", null);
          form.setValue("district", null);
        }}
        marginTop={16}
      />
      <PickerField
        form={form}
        name="city"
        // The keys of the texts call a city "district", and a district "sub-district".
        label={getString("district")}
        placeholder={getString("selectDistrict")}
        title={getString("selectDistrict").toUpperCase()}
        options={cityOptions}
        onRetry={cities.error && cities.reload}
        onPick={({ key }) => {
          if (key !== city?.key) form.setValue("district", null);
        }}
        disabled={!province}
        marginTop={16}
      />
      <PickerField
        form={form}
        name="district"
        label={getString("subDistrict")}
        placeholder={getString("selectSubDistrict")}
        title={getString("selectSubDistrict").toUpperCase()}
        options={districtOptions}
        onRetry={districts.error && districts.reload}
        disabled={!city}
        marginTop={16}
      />
    </>
  );
}

/** The area of a saved address may have been deleted, divided, renamed, or created again with another id. */
function useReplaceOutdatedArea(
  form: ShopForm<AddressFormValues>,
  name: "province" | "city" | "district",
  options: readonly AreaOption[] = [],
) {
  useEffect(() => {
    const area = form.getValues()[name];
    const isListMissing = options.length === 0;
    if (!area || isListMissing) return;
    const currentArea =
      options.find(({ key }) => key === area.key) ?? options.find(({ label }) => label === area.label);
    if (currentArea?.key !== area.key || currentArea.label !== area.label) form.setValue(name, currentArea ?? null);
  });
}
