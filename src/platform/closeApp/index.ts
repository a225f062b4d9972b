import { BackHandler } from 'react-native';

export const closeApp = () => BackHandler.exitApp();
export const onBackPress = (pressed: () => boolean) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', pressed);
  return () => subscription.remove();
};
