import { Poppins_400Regular as regular } from "@expo-google-fonts/poppins/400Regular";
import { Poppins_500Medium as medium } from "@expo-google-fonts/poppins/500Medium";
import { Poppins_600SemiBold as semiBold } from "@expo-google-fonts/poppins/600SemiBold";
import { Poppins_700Bold as bold } from "@expo-google-fonts/poppins/700Bold";

/** The font files by family name. Rarely used weights share the file of a similar weight. */
export const poppinsFontFiles = {
  "Poppins-Thin": regular,
  "Poppins-ExtraLight": regular,
  "Poppins-Light": regular,
  "Poppins-Regular": regular,
  "Poppins-Medium": medium,
  "Poppins-SemiBold": semiBold,
  "Poppins-Bold": bold,
  "Poppins-ExtraBold": bold,
  "Poppins-Black": bold,
};
