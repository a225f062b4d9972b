import { Picture } from './Picture';

export const NewBadge = () => <Picture art="new" width={30} height={15} label="New" />;
