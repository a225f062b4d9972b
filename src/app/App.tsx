import { QueryClientProvider } from '@tanstack/react-query';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { Navigation } from '../navigation/Navigation';
import { TestPayment } from '../platform/checkout/TestPayment';
import { requestLocationPermission } from '../platform/location';
import { recallReplacedPictures } from '../platform/pictures/replaced';
import { isDevelopment } from '../platform/recorder';
import { fetchSharedCode, loadSharedCodeWithFirstDoor } from '../platform/sharedCode';
import { BookingContextProvider } from '../shell/bookingContext';
import { loadMissingConfiguration } from '../shell/configuration';
import { answers } from '../store/answers';
import { store } from '../store/store';
import { Preparing } from '../ui/layers/Preparing';
import { Toasts } from '../ui/layers/Toasts';
import { hearSpaceKey } from '../ui/spaceKey';
import { addFontFaces } from '../ui/theme/fontFaces';
import { BackKey } from './BackKey';
import { CrashGuard } from './CrashGuard';
import { Player } from './Player';
import { Questions } from './Questions';
import { Returns } from './Returns';
import { Sharing } from './Sharing';
import { Updates } from './Updates';

loadSharedCodeWithFirstDoor();
addFontFaces();
hearSpaceKey();
recallReplacedPictures();

// The test of all screens lets one forget its answers, to give it others without a restart.
if (isDevelopment) Object.assign(globalThis, { answers });

export function App() {
  useEffect(() => {
    fetchSharedCode();
    loadMissingConfiguration();
    requestLocationPermission();
  }, []);

  return (
    <Provider store={store}>
      <QueryClientProvider client={answers}>
        <SafeAreaProvider>
          <StatusBar style="light" />
          <CrashGuard>
            <BookingContextProvider>
              <Navigation />
            </BookingContextProvider>
            <Player />
            <TestPayment />
            <Questions />
            <Sharing />
          </CrashGuard>
          <BackKey />
          <Returns />
          <Updates />
          <Preparing />
          <Toasts />
        </SafeAreaProvider>
      </QueryClientProvider>
    </Provider>
  );
}
