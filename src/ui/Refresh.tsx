import { RefreshControl, type RefreshControlProps } from 'react-native';

import { Colors } from './theme';

// What is pulled down at its top loads anew: `refreshControl={<Refresh …/>}`.
export const Refresh = (props: RefreshControlProps) => (
  <RefreshControl tintColor={Colors.active} colors={[Colors.active]} {...props} />
);
