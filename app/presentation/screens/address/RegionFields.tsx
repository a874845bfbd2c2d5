import { useEffect, useEffectEvent } from "react";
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

  const replaceDeletedProvince = useEffectEvent(() => {
    if (!province || !provinceOptions?.length || provinceOptions.some(({ key }) => key === province.key)) return;
    // The province may have been created again with another id.
    form.setValue("province", provinceOptions.find(({ label }) => label === province.label) ?? null);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: checks the saved province when the list is loaded.
  useEffect(() => replaceDeletedProvince(), [provinces.data]);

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
        options={cities.data?.map((area) => toAreaOption(area.city_id, area))}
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
        options={districts.data?.map((area) => toAreaOption(area.district_id, area))}
        onRetry={districts.error && districts.reload}
        disabled={!city}
        marginTop={16}
      />
    </>
  );
}
