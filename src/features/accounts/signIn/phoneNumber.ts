// A number as one screen hands it to the next.
export interface PhoneNumber {
  phoneNumber: string; // as typed, without the calling code
  country: 'India' | 'Other';
  country_code: string; // '+91'
}

const channels = {
  India: { channel: 'sms', word: 'SMS' },
  Other: { channel: 'whatsapp', word: 'Whatsapp' },
} as const;

// How the services know the number, and the way that its code takes.
export const loginTarget = ({ phoneNumber, country, country_code }: PhoneNumber) => ({
  login_id: country === 'India' ? phoneNumber : country_code + phoneNumber,
  login_type: 'mobile number' as const,
  channel: channels[country].channel,
});

export const channelWord = (country: PhoneNumber['country']) => channels[country].word;

// Passwords belong to the bare number with its calling code beside it.
export const passwordTarget = ({ phoneNumber, country_code }: Omit<PhoneNumber, 'country'>) => ({
  login_id: phoneNumber,
  login_type: 'mobile number' as const,
  country_code,
});
