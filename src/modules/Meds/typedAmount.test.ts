/*
 * Types each sample key by key and checks both what the field then holds and which number, if any,
 * is read from it.
 */
import { acceptTypedAmount, shortestDecimal } from './typedAmount';

/**
 * A refused key leaves the held text as it was: for "-5" the minus is dropped and 5 remains.
 */
const typeKeys = (keys: string) => [...keys].reduce((held, key) => acceptTypedAmount(held + key) ?? held, '');

test.each([
  ['2,5', '2.5', '2.5'],
  ['2.50', '2.50', '2.5'],
  [',5', '0.5', '0.5'],
  ['007', '007', '7'],
  ['100', '100', '100'],
  ['10,', '10.', '10'],
  [' 5 mg', '5', '5'],
  ['-5', '5', '5'],
  ['0,0000001', '0.0000001', '0.0000001'],
  ['1/2', '1/2', null],
  ['1-2', '1-2', null],
  ['2,,5', '2.5', '2.5'],
  ['1,000', '1.000', null],
  ['12.500', '12.500', null],
  ['1,000,000', '1.000.000', null],
  ['1.000,5', '1.000.5', null],
  ['1 000', '1000', '1000'],
  ['0,250', '0.250', '0.25'],
  ['3,125', '3.125', '3.125'],
  ['', '', null],
])('the keys %j leave %j in the field, which reads as %j', (keys, held, amount) => {
  expect(typeKeys(keys)).toBe(held);
  expect(shortestDecimal(held)).toBe(amount);
});
