import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";

export function ChosenColor({ label }: { label: string }) {
  const title = `${getString("Select_Color")} `;
  return (
    <TextPrimary fontSize={appDimension.Font.Medium}>
      {title}
      <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600" textTransform="capitalize">
        {label}
      </TextPrimary>
    </TextPrimary>
  );
}
