import { createNavigatorFactory } from '@react-navigation/native';

import { PageStack } from './PageStack';
import { TabPages } from './TabPages';

// In a browser the library's own views throw a covered page's layout away, and bring headers and animations into the
// start that the app never shows. These two take their place, and know the options that the app uses.
export const createStack = createNavigatorFactory(PageStack);
export const createTabs = createNavigatorFactory(TabPages);
