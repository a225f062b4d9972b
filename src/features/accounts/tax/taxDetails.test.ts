import { problemsWith, taxDetailsOf } from './taxDetails';

const company = taxDetailsOf({
  gst_no: '29ABCDE1234F1Z5',
  cname: 'Smash Yard',
  caddress: '12 Court Road',
  caddress2: 'Indiranagar',
  ccity: 'Bengaluru',
  cstate: 'Karnataka',
  ccountry: 'Nepal',
});

test('all but the e-mail address is needed, and the country is always India', () => {
  expect(company.ccountry).toBe('India');
  expect(problemsWith(company)).toEqual({});
  expect(Object.keys(problemsWith(taxDetailsOf(null)))).toEqual([
    'gst_no',
    'cname',
    'caddress',
    'caddress2',
    'ccity',
    'cstate',
  ]);
});

test.each(['29abcde1234f1z5', '29ABCDE1234F0Z5', '29ABCDE1234F1Y5', '29ABCDE1234F1Z', '29ABCDE1234F1Z55'])(
  '%s is no GST number',
  gst_no => expect(problemsWith({ ...company, gst_no })).toEqual({ gst_no: 'Invalid Number' }),
);
