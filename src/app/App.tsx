import { QueryClientProvider } from '@tanstack/react-query';
import { StatusBar } from 'expo-status-bar';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { useEffect } from 'react';
import { Provider } from 'react-redux';

import { Navigation } from '../navigation/Navigation';
import { BookingContextProvider } from '../shell/bookingContext';
import { loadConfiguration } from '../shell/configuration';
import { answers } from '../store/answers';
import { store } from '../store/store';
import { Toasts } from '../ui/layers/Toasts';
import { addFontFaces } from '../ui/theme/fontFaces';
import { Player } from './Player';
import { Questions } from './Questions';
import { Sharing } from './Sharing';
import { Updates } from './Updates';

addFontFaces();

export function App() {
  useEffect(() => void loadConfiguration(), []);

  return (
    <Provider store={store}>
      <QueryClientProvider client={answers}>
        <SafeAreaProvider>
          <StatusBar style="light" />
          <BookingContextProvider>
            <Navigation />
          </BookingContextProvider>
          <Player />
          <Questions />
          <Sharing />
          <Updates />
          <Toasts />
        </SafeAreaProvider>
      </QueryClientProvider>
    </Provider>
  );
}
