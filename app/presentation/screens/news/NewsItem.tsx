import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { BlogPost } from "../../../domain/catalog/contentRecords";
import { PromoConfigHelper } from "../../../domain/catalog/PromoHelper";
import { formatUtcInJakartaTime } from "../../../domain/jakartaTime";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { getCardButtonLabelProps } from "../../components/base/getCardButtonLabelProps";
import { Heading } from "../../components/base/Heading";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { NewsDescriptionView } from "./NewsDescriptionView";

type Props = { post: BlogPost; onOpen: (post: BlogPost) => void };

export const NewsItem = memo(function NewsItem({ post, onOpen }: Props) {
  const { name, created_at, short_content, featured_image } = post;
  const dateText = getString("writtenOn", { date: formatUtcInJakartaTime(created_at, "DD MMMM YYYY") });
  const open = () => onOpen(post);
  return (
    <View style={styles.post}>
      <Touchable accessibilityLabel={name} pressedOpacity={0.8} onPress={open}>
        <ImageRenderer
          source={PromoConfigHelper.getImageUrl(featured_image) || appImage.ImageLogo.LogoGrayPng}
          style={styles.picture}
        />
      </Touchable>
      <View style={styles.texts}>
        <Heading>{name}</Heading>
        <TextPrimary color={appColor.Hex.Hex686868}>{dateText}</TextPrimary>
        <NewsDescriptionView name={name} html={short_content} />
        <Touchable
          {...getCardButtonLabelProps(getString("readMore"), name)}
          accessibilityRole="link"
          style={styles.more}
          hitSlop={10}
          onPress={open}
        >
          <TextPrimary fontWeight="500" textDecorationLine="underline">
            {getString("readMore")}
          </TextPrimary>
        </Touchable>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  post: { marginBottom: appDimension.Spacing.LargeXX },
  picture: { width: "100%", height: 268 },
  texts: { gap: 6, padding: appDimension.Spacing.Large },
  more: { alignSelf: "flex-start" },
});
