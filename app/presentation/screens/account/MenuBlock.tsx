import { StyleSheet, View } from "react-native";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { Heading } from "../../components/base/Heading";
import { TextButtonWithArrow } from "../../components/base/TextButtonWithArrow";
import type { MenuRow } from "./menuRows";

type Props = { title: string; rows: readonly MenuRow[] };

export const MenuBlock = ({ title, rows }: Props) => (
  <View style={styles.block}>
    <Heading>{title}</Heading>
    {rows.map((row) => (
      <TextButtonWithArrow
        key={row.title}
        title={row.title}
        iconLogoSVG={row.icon}
        iconSVG={appImage.Icons.ChevronRightSVG}
        borderBottomWidth={1}
        onPress={row.open}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({ block: { marginHorizontal: appDimension.Spacing.Large, marginTop: 24 } });
