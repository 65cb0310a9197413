/** Where the banks are that can be paid out to, with the form of their postal codes. */
const area = (text: string) =>
  text.split(', ').map(entry => {
    // The code ends at the first space and the rest is joined again: DC District of Columbia gives
    // the code DC and the name District of Columbia. A name must not contain a comma followed by a
    // space, which separates entries.
    const [code = '', ...name] = entry.split(' ');
    return { code, name: name.join(' ') };
  });

/**
 * An empty list of subdivisions means that no state is checked when a bank account is added. The
 * postal formats use the anchors \A and \Z, which JavaScript's regular expressions don't have, so
 * they can't go into RegExp as they are.
 */
export const countries = [
  {
    name: 'United States',
    alpha3: 'USA',
    postal_code_format: '\\A\\d{5}(-\\d{4})?\\Z',
    subdivisions: area(
      'AL Alabama, AK Alaska, AZ Arizona, AR Arkansas, CA California, CO Colorado, CT Connecticut, DE Delaware, DC District of Columbia, FL Florida, GA Georgia, HI Hawaii, ID Idaho, IL Illinois, IN Indiana, IA Iowa, KS Kansas, KY Kentucky, LA Louisiana, ME Maine, MD Maryland, MA Massachusetts, MI Michigan, MN Minnesota, MS Mississippi, MO Missouri, MT Montana, NE Nebraska, NV Nevada, NH New Hampshire, NJ New Jersey, NM New Mexico, NY New York, NC North Carolina, ND North Dakota, OH Ohio, OK Oklahoma, OR Oregon, PA Pennsylvania, RI Rhode Island, SC South Carolina, SD South Dakota, TN Tennessee, TX Texas, UT Utah, VT Vermont, VA Virginia, WA Washington, WV West Virginia, WI Wisconsin, WY Wyoming',
    ),
  },
  {
    name: 'Germany',
    alpha3: 'DEU',
    postal_code_format: '\\A\\d{5}\\Z',
    subdivisions: area('BW Baden-Württemberg, BY Bavaria (Bayern), BE Berlin, HH Hamburg, SN Saxony'),
  },
  {
    name: 'Taiwan, Province of China',
    alpha3: 'TWN',
    postal_code_format: '\\A\\d{3}(\\d{2,3})?\\Z',
    subdivisions: area('TPE Taipei, KHH Kaohsiung, TXG Taichung'),
  },
  { name: 'Singapore', alpha3: 'SGP', postal_code_format: '\\A\\d{6}\\Z', subdivisions: [] },
  { name: 'Hong Kong', alpha3: 'HKG', postal_code_format: '', subdivisions: [] },
];
