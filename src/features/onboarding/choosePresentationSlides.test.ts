import { choosePresentationSlides } from './choosePresentationSlides';

it.each([
  [{}, 'ABCD'],
  [{ indexes: '' }, 'ABCD'],
  [{ indexes: '2,0' }, 'CA'],
  [{ indexes: '0,, 1 ' }, 'AAB'],
  [{ indexes: '7,-1,1.5,x' }, ''],
  [{ indexes: 'none' }, ''],
  [{ indexes: 'none', marketingVariant: 'summer' }, 'ABCD'],
])('%j shows the slides "%s"', (choice, slides) => {
  expect(choosePresentationSlides([...'ABCD'], choice)?.join('')).toBe(slides);
});
