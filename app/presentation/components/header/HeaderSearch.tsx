import { KEYBOARD_TYPE } from "../../../config/returnKeyConstants";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { useWindowWidth } from "../base/windowSize";
import { SearchTextInput } from "../form/SearchTextInput";
import { CHEVRON_SIZE } from "./AppHeaderBackImage";

type Props = {
  inputAliasSearch?: (text: string) => void;
  /** Gets the text from the keyboard's search key, and none from the magnifier. */
  pressSearchKeyboard: (text?: string) => void;
  currentValue?: string;
};

/** The search field in the title of the search pages. */
export const HeaderSearch = ({ inputAliasSearch, pressSearchKeyboard, currentValue }: Props) => (
  <SearchTextInput
    autoFocus
    width={useWindowWidth() - CHEVRON_SIZE - appDimension.Spacing.Large}
    placeholder={getString("searchProduct")}
    returnKeyType={KEYBOARD_TYPE.CROSS_PLATFORM.SEARCH}
    maxLength={150}
    value={currentValue}
    callBackValue={inputAliasSearch}
    onSubmitEditing={({ nativeEvent }) => pressSearchKeyboard(nativeEvent.text)}
    pressIconSearch={() => pressSearchKeyboard()}
  />
);
