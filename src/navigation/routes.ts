// What each screen is opened with. The catalogues bind the names to the screens.
export interface Routes {
  home: undefined;
  Accounts: undefined;
  Gallery: undefined;
  PaymentFailed: { redirectedScreen?: string; createMatchData?: { _id: string; playerPosition?: number } } | undefined;
}

export interface SignedOutRoutes {
  SplashScreen: undefined;
  LoginScreen: undefined;
}
