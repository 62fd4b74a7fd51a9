/*
 * Turns a progress percentage and a fraction into one translated cheer. The percentage picks the
 * first band whose limit it does not exceed, and the fraction then picks a text within that band.
 */
import { i18n } from '~/core/translations/i18n';

/**
 * Must stay sorted by rising upTo, because the lookup takes the first match. Limits are inclusive:
 * 10 falls in the first band, 10.5 in the second and 99.5 in the last. The texts sit in functions
 * so that they are translated at each call, not once when the module loads.
 */
const bands = [
  {
    upTo: 10,
    getTexts: () => [
      i18n._("Welcome to your new program, let's go!"),
      i18n._('Welcome, ready to get started?'),
      i18n._("Together, anything is possible, let's go!"),
      i18n._('Ready to give it your all from the start?'),
      i18n._('New start, new determination!'),
    ],
  },
  {
    upTo: 49,
    getTexts: () => [
      i18n._('We motivate each other to give it our best 💪'),
      i18n._('Together, we push ourselves to the limit to reach your goals 💪'),
      i18n._('We move forward together, with determination and strength 💪'),
      i18n._('We motivate ourselves to overcome every obstacle 💪'),
      i18n._('Step by step towards your goals, nothing can stop you 💪'),
    ],
  },
  {
    upTo: 60,
    getTexts: () => [
      i18n._("Good job, you're halfway through the program!"),
      i18n._("Excellent progress, you're halfway to success!"),
      i18n._("Congratulations! You've passed the halfway mark with flying colors!"),
      i18n._('Half of them are already behind you.'),
      i18n._('At the halfway point, nothing can stop you now.'),
    ],
  },
  {
    upTo: 99,
    getTexts: () => [
      i18n._('Now is not the time to let go, you can do it 💪'),
      i18n._("Keep up the momentum, you're close to the final goal 💪"),
      i18n._("Don't give up now, you're about to reach your goal 💪"),
      i18n._('Keep that determination, the end is in sight!'),
      i18n._('Keep up the momentum, success is within reach 💪'),
    ],
  },
  { upTo: Number.POSITIVE_INFINITY, getTexts: () => [i18n._('You are one the finishers, congrats! 💪')] },
];

/** Cheers for whoever has done so much of a program, in percent. The fraction (from 0 to 1) chooses among the texts. */
export function getMotivationText(percentage: number, fraction: number) {
  // With five texts, a fraction of 0.5 gives index 2 and 0.99 gives index 4. A percentage of NaN
  // matches no band, which leaves an empty list and an undefined result.
  const texts = bands.find(({ upTo }) => percentage <= upTo)?.getTexts() ?? [];
  // The arm never stands alone on a second line.
  return texts[Math.floor(fraction * texts.length)]?.replace(' 💪', '\u00a0💪');
}
