import { LoadingOverlay } from './LoadingOverlay';
import { useIsPreparing } from './stepAside';

export const Preparing = () => useIsPreparing() && <LoadingOverlay title="Preparing your choice …" />;
