// 'referral_reward' reads "Referral Reward".
export const formatReference = (reference = '') =>
  reference.replaceAll('_', ' ').replace(/\b[a-z]/g, letter => letter.toUpperCase());
