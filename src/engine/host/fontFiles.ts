/** Font families of the game and the packages' files that they come from; `latin` writes the title's digits and letters. */
export const FONTS = {
  latin: '@expo-google-fonts/fredoka/600SemiBold/Fredoka_600SemiBold.ttf',
  title: '@expo-google-fonts/zcool-kuaile/400Regular/ZCOOLKuaiLe_400Regular.ttf',
  text: '@expo-google-fonts/noto-sans-sc/700Bold/NotoSansSC_700Bold.ttf',
} as const;
