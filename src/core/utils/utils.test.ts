import { notEmpty } from './notEmpty';
import { promiseAllSettled } from './promises';
import { capitalize, capitalizeFirstLetter, toFirstUpperCase } from './text';

it('writes capital letters', () => {
  expect(capitalize('éclair au chocolat-noir')).toBe('Éclair Au Chocolat-Noir');
  expect(capitalizeFirstLetter('mySpace')).toBe('MySpace');
  expect(toFirstUpperCase('ÉTÉ')).toBe('Été');
});

it('filters what is empty', () => {
  expect([0, '', null, false, undefined, 'a'].filter(notEmpty)).toEqual([0, false, 'a']);
});

it('waits for every promise', async () => {
  const failure = new Error('refused');
  expect(await promiseAllSettled([Promise.reject(failure), 1])).toEqual([
    { status: 'rejected', reason: failure },
    { status: 'fulfilled', value: 1 },
  ]);
});
