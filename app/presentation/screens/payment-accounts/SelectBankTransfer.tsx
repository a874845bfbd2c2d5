/*
 * Renders the options from the route parameters as radio rows and marks one of them. A press goes
 * back, hands the option to the callback from the parameters, and then moves the mark. Options are
 * matched by their JSON text, which also serves as the row key, so two options with equal content
 * would share a key.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { NavigationController } from "../../../routing/NavigationController";
import type { ListOption, ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { RadioMark } from "../../components/form/RadioMark";

/** Despite its name, shows any list of options. Returns the chosen one to the previous screen. */
export function SelectBankTransfer({ route: { params } }: ScreenProps<"SelectBankTransfer">) {
  // Without parameters the list is empty. Without a callback a press still closes the screen.
  const { data = [], defaultOption, callback } = params ?? {};
  // The default option is only read on the first render; later changes to the parameter don't move
  // the mark.
  const [chosen, setChosen] = useState(defaultOption);
  const choose = (option: ListOption) => {
    // Going back comes first, so any navigation that the callback starts is requested after this
    // screen has been told to close.
    NavigationController.goBack();
    callback?.(option);
    // The screen stays visible until its closing animation has ended.
    setChosen(option);
  };
  return (
    <ScrollView accessibilityRole="radiogroup" style={styles.list}>
      {data.map((option) => (
        <OptionRow
          key={JSON.stringify(option)}
          option={option}
          isChosen={isSameOption(option, chosen)}
          onPress={() => choose(option)}
        />
      ))}
    </ScrollView>
  );
}

/** Compares the content, because the default option can be a copy. */
const isSameOption = (first: ListOption, second?: ListOption) => JSON.stringify(first) === JSON.stringify(second);

type RowProps = { option: ListOption; isChosen: boolean; onPress: () => void };

/**
 * The icon is renamed with a capital because JSX treats lowercase tags as built-in elements. Its
 * column keeps its width of 56 without an icon, so that all titles line up.
 */
const OptionRow = ({ option: { title, icon: Icon }, isChosen, onPress }: RowProps) => (
  <Touchable accessibilityRole="radio" aria-checked={isChosen} style={styles.row} onPress={onPress}>
    <View style={styles.icon}>{Icon && <Icon />}</View>
    <TextPrimary fontSize={appDimension.Font.Medium} numberOfLines={3} style={styles.title}>
      {title}
    </TextPrimary>
    <RadioMark isChosen={isChosen} />
  </Touchable>
);

const { Medium, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  list: { backgroundColor: appColor.White },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: Medium,
    minHeight: 56,
    paddingVertical: Medium,
    paddingHorizontal: Large,
    borderBottomWidth: 1,
    borderBottomColor: appColor.Hex.HexE5E5E5,
  },
  icon: { width: 56, alignItems: "center" },
  title: { flex: 1 },
});
