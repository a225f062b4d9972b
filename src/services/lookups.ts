// What public services know: neither a user nor the operator stands behind these.
import { address, path } from './address';
import { answered, type ApiResult } from './apiResult';
import { askOutside } from './outside';
import { lookups } from './settings';

const longestWait = 4000; // whoever signs in doesn't wait longer for an answer that can be done without

export interface PostOfficePlace {
  name: string;
  district: string;
  state: string;
  country: string;
}

interface Found {
  Status: string;
  Message: string;
  PostOffice: { Name: string; District: string; State: string; Country: string }[] | null;
}

export async function getNamesbyPincode(pincode: string): Promise<ApiResult<PostOfficePlace[]>> {
  const failed = (message: string) => ({ ok: false, code: '', message }) as const;
  try {
    const url = address(lookups.pincodes, path`/pincode/${pincode}`);
    const [found] = await askOutside<Found[]>(url, longestWait);
    if (found?.Status !== 'Success') return failed(found?.Message ?? '');
    const data = (found.PostOffice ?? []).map(({ Name, District, State, Country }) => ({
      name: Name,
      district: District,
      state: State,
      country: Country,
    }));
    return answered(data);
  } catch (error) {
    return failed(String(error));
  }
}

// The names of a country's cities, each once.
export async function getCities(country: string): Promise<ApiResult<string[]>> {
  try {
    const url = address(lookups.cities, '/api/v0.1/countries/cities');
    const { data } = await askOutside<{ data: string[] }>(url, undefined, { country });
    return answered([...new Set(data.filter(Boolean))]);
  } catch (error) {
    console.warn('The cities are unknown', error);
    return { ok: false, code: '', message: 'Something went wrong' };
  }
}

// The phone's own address on the internet, or an empty text.
export async function publicIPv4() {
  try {
    return (await askOutside<{ ip: string }>(lookups.ip, longestWait)).ip;
  } catch (error) {
    console.warn('The public address is unknown', error);
    return '';
  }
}
