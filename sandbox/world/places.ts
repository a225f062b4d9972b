/**
 * Supplies fixed Indian places to the sandbox: cities with coordinates, landmarks written as full
 * addresses, and post offices by pincode. It is plain data without lookups of its own, and no code
 * here joins the three tables, so what links them is spelling: a city or state must read the same
 * wherever it recurs. The district of a pincode is mostly a city's name, as 122002 gives Gurugram,
 * but 403001 gives North Goa while the city listed in that state is Panaji. A pincode that is no
 * key gives undefined at run time.
 */
export interface City {
  name: string;
  state: string;
  /**
   * Cities of one state share it: Bengaluru and Mysuru both have KA. The pincodes carry the
   * state's full name instead, so a match between the two tables has to go by state.
   */
  stateCode: string;
  /**
   * Decimal degrees, positive to the north.
   */
  lat: number;
  /**
   * Decimal degrees, positive to the east. Swapped coordinates would still pass the type check,
   * since both are plain numbers.
   */
  lon: number;
}

/**
 * Neither alphabetical nor grouped by anything but state, so whoever needs an order has to sort.
 * City names use the newer spellings, while post offices may keep the older ones: Bengaluru here,
 * Bangalore G.P.O. under 560001.
 */
export const cities: City[] = [
  { name: 'Bengaluru', state: 'Karnataka', stateCode: 'KA', lat: 12.9716, lon: 77.5946 },
  { name: 'Mysuru', state: 'Karnataka', stateCode: 'KA', lat: 12.2958, lon: 76.6394 },
  { name: 'Mumbai', state: 'Maharashtra', stateCode: 'MH', lat: 19.076, lon: 72.8777 },
  { name: 'Pune', state: 'Maharashtra', stateCode: 'MH', lat: 18.5204, lon: 73.8567 },
  { name: 'New Delhi', state: 'Delhi', stateCode: 'DL', lat: 28.6139, lon: 77.209 },
  { name: 'Gurugram', state: 'Haryana', stateCode: 'HR', lat: 28.4595, lon: 77.0266 },
  { name: 'Hyderabad', state: 'Telangana', stateCode: 'TS', lat: 17.385, lon: 78.4867 },
  { name: 'Chennai', state: 'Tamil Nadu', stateCode: 'TN', lat: 13.0827, lon: 80.2707 },
  { name: 'Coimbatore', state: 'Tamil Nadu', stateCode: 'TN', lat: 11.0168, lon: 76.9558 },
  { name: 'Kochi', state: 'Kerala', stateCode: 'KL', lat: 9.9312, lon: 76.2673 },
  { name: 'Kolkata', state: 'West Bengal', stateCode: 'WB', lat: 22.5726, lon: 88.3639 },
  { name: 'Ahmedabad', state: 'Gujarat', stateCode: 'GJ', lat: 23.0225, lon: 72.5714 },
  { name: 'Jaipur', state: 'Rajasthan', stateCode: 'RJ', lat: 26.9124, lon: 75.7873 },
  { name: 'Lucknow', state: 'Uttar Pradesh', stateCode: 'UP', lat: 26.8467, lon: 80.9462 },
  { name: 'Chandigarh', state: 'Chandigarh', stateCode: 'CH', lat: 30.7333, lon: 76.7794 },
  { name: 'Panaji', state: 'Goa', stateCode: 'GA', lat: 15.4909, lon: 73.8278 },
];

// What the search for places knows beside the cities.
export const landmarks = [
  { name: 'Cubbon Park, Kasturba Road, Bengaluru, Karnataka', lat: 12.9763, lon: 77.5929 },
  {
    name: 'Lakeview School Grounds, 12th Main Road, Indiranagar, Bengaluru, Karnataka',
    lat: 12.9712,
    lon: 77.6412,
  },
  { name: 'Koramangala Indoor Stadium, 80 Feet Road, Bengaluru, Karnataka', lat: 12.9449, lon: 77.6217 },
  { name: 'Shivaji Park, Dadar West, Mumbai, Maharashtra', lat: 19.0269, lon: 72.8382 },
  { name: 'Deccan Gymkhana, Pune, Maharashtra', lat: 18.5167, lon: 73.8413 },
];

// The post offices behind some pincodes, each with its city and state.
export const pincodes: Record<string, [offices: string[], district: string, state: string]> = {
  110001: [['Connaught Place', 'Parliament House'], 'New Delhi', 'Delhi'],
  110016: [['Hauz Khas'], 'New Delhi', 'Delhi'],
  122002: [['DLF Qutab Enclave'], 'Gurugram', 'Haryana'],
  160017: [['Sector 17'], 'Chandigarh', 'Chandigarh'],
  226001: [['Lucknow G.P.O.', 'Hazratganj'], 'Lucknow', 'Uttar Pradesh'],
  302001: [['Jaipur G.P.O.'], 'Jaipur', 'Rajasthan'],
  380015: [['Ambawadi Vistar', 'Manekbag'], 'Ahmedabad', 'Gujarat'],
  400001: [['Mumbai G.P.O.', 'Bazargate'], 'Mumbai', 'Maharashtra'],
  400050: [['Bandra West'], 'Mumbai', 'Maharashtra'],
  403001: [['Panaji'], 'North Goa', 'Goa'],
  411001: [['Pune H.O.', 'Camp'], 'Pune', 'Maharashtra'],
  411004: [['Deccan Gymkhana'], 'Pune', 'Maharashtra'],
  500001: [['Hyderabad G.P.O.'], 'Hyderabad', 'Telangana'],
  500081: [['Madhapur', 'Cyberabad'], 'Hyderabad', 'Telangana'],
  560001: [['Bangalore G.P.O.', 'Vidhana Soudha'], 'Bengaluru', 'Karnataka'],
  560034: [['Koramangala', 'Agara'], 'Bengaluru', 'Karnataka'],
  560038: [['Indiranagar'], 'Bengaluru', 'Karnataka'],
  560066: [['Whitefield', 'EPIP'], 'Bengaluru', 'Karnataka'],
  560102: [['HSR Layout'], 'Bengaluru', 'Karnataka'],
  570001: [['Mysore H.O.'], 'Mysuru', 'Karnataka'],
  600001: [['Chennai G.P.O.', 'Mannady'], 'Chennai', 'Tamil Nadu'],
  600020: [['Adyar'], 'Chennai', 'Tamil Nadu'],
  641001: [['Coimbatore H.O.'], 'Coimbatore', 'Tamil Nadu'],
  682001: [['Cochin H.O.'], 'Kochi', 'Kerala'],
  700001: [['Kolkata G.P.O.'], 'Kolkata', 'West Bengal'],
};
