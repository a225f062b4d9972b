// The code in an invitation's link: "https://quillo.example/referral/ROH001".
export const referralCodeIn = (link: string | null) =>
  link?.match(/:\/\/.*\breferral\/([^/?#]+)/)?.[1]?.slice(0, 10) ?? '';
