import type { FormRequest } from '.';

export const sendForm = (address: string, request: FormRequest) => fetch(address, request);
