// The words and ages of which a category is made.
const asChoice = (word: string) => ({ title: word, value: word });

export const matchCategories = ['Mens', 'Womens', 'Open', 'Mixed', 'Girls', 'Boys'].map(asChoice);
export const matchTypePadel = [asChoice('Doubles')];
/**
 * Title and value differ here: categoryValuesOf looks for the value among a category's words, and
 * useCategoryEntries compares with 'Single', so a stored 'Singles' would land in otherWords
 * instead.
 */
export const matchType = [...matchTypePadel, { title: 'Singles', value: 'Single' }];
export const matchType1 = ['Seniors', 'Juniors'].map(asChoice);

const ages = [5, 15, 20, 25, 30, 35, 40, 45, 50, 55, 60];

export const aboveList = ages.map(age => asChoice(`Above ${age}`));
export const underList = ages.map(age => asChoice(`Under ${age}`));
