import type { Failed } from '../../../services/apiResult';

// The services have read the request and said no. After any other failure they may have made what was asked for.
export const isRefusal = ({ status = 0 }: Failed) => [400, 403, 404, 409, 422].includes(status);
