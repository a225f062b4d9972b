// What an applicant chooses from, where no service tells.
import { sports } from '../../../rules/sports';

/**
 * The words themselves are stored in the form and sent as coach_level, so rewording one changes
 * the request.
 */
export const levels = ['Bronze', 'Silver', 'Gold', 'Platinum', 'Diamond'];

/**
 * The order is part of the request: a day is sent as its index plus one. A list that began with
 * Sunday would renumber every day.
 */
export const weekdays = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];

/**
 * These titles are sent as sport_type, and picking "All" in the form selects every one of them.
 */
export const sportNames = sports.map(({ title }) => title);

/**
 * Full hours from 00:00 to 23:00. Padding gives the hour 6 as "06:00", so all have the same
 * length.
 */
export const hours = Array.from({ length: 24 }, (_, hour) => `${String(hour).padStart(2, '0')}:00`);

// India's come first.
export const languages = `
  Hindi English Assamese Bengali Bodo Dogri Gujarati Kannada Kashmiri Konkani Maithili Malayalam Manipuri
  Marathi Nepali Odia Punjabi Sanskrit Santali Sindhi Tamil Telugu Urdu Afrikaans Albanian Amharic Arabic
  Armenian Azerbaijani Basque Belarusian Bosnian Bulgarian Catalan Chinese Croatian Czech Danish Dutch
  Esperanto Estonian Finnish French Galician Georgian German Greek Hebrew Hungarian Icelandic Indonesian
  Irish Italian Japanese Kazakh Korean Kurdish Latvian Lithuanian Luxembourgish Macedonian Malay Maltese
  Mongolian Montenegrin Norwegian Persian Polish Portuguese Romanian Russian Serbian Slovak Slovenian Somali
  Spanish Swahili Swedish Syriac Tagalog Tajik Thai Turkish Ukrainian Uzbek Vietnamese Welsh Yiddish
`
  .trim()
  .split(/\s+/);
