import {
  StackActions,
  StackRouter,
  useNavigationBuilder,
  type NavigationProp,
  type ParamListBase,
  type StackActionHelpers,
  type StackNavigationState,
  type StackRouterOptions,
} from '@react-navigation/native';
import type {
  NativeStackNavigationEventMap,
  NativeStackNavigationOptions,
  NativeStackNavigatorProps,
} from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { View } from 'react-native';

import { Page } from './Page';

export function PageStack(props: NativeStackNavigatorProps) {
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    StackNavigationState<ParamListBase>,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    NativeStackNavigationOptions,
    NativeStackNavigationEventMap
  >(StackRouter, props);

  // A press on the open tab leads to its first page: a frame later, or that page would also scroll to its top.
  useEffect(() => {
    const tab = navigation as Partial<
      Pick<
        NavigationProp<ParamListBase, string, undefined, never, object, { tabPress: object }>,
        'addListener'
      >
    >;
    return tab.addListener?.('tabPress', () => {
      const { index, key } = navigation.getState();
      if (!navigation.isFocused() || index === 0) return;
      requestAnimationFrame(() => navigation.dispatch({ ...StackActions.popToTop(), target: key }));
    });
  }, [navigation]);

  // A selection stands in the history, and covers nothing.
  const pages = state.routes.filter(({ params }) => !(params as { isOfPage?: boolean })?.isOfPage);
  const top = pages.findLastIndex(({ key }) => descriptors[key]?.options.presentation !== 'transparentModal');
  return render(
    <View style={{ flex: 1 }}>
      {pages.map(({ key }, at) => (
        <Page key={key} of={descriptors[key]!} isFocused={at === pages.length - 1} isCovered={at < top} />
      ))}
    </View>,
  );
}
