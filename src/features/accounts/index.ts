export { changeProfile } from './profile/changeProfile';
export { TaxFields } from './tax/TaxFields';
export { saveTaxDetails } from './tax/saveTaxDetails';
export { useTaxDetails } from './tax/useTaxDetails';
