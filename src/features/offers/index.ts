export { OfferCard } from './OfferCard';
