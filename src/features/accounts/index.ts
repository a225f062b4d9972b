export { TaxFields } from './TaxFields';
export { saveTaxDetails } from './saveTaxDetails';
export { useTaxDetails } from './useTaxDetails';
