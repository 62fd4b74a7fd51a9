/*
 * Defines the slides of the welcome screen and the sets in which they are shown. Each slide is a
 * constant of its own, so that the default set and the campaign sets can share it: editing a slide
 * changes it in every set that contains it. The order of a set is the order of its array.
 * Descriptions are HTML with the key phrase in bold, while titles are plain text.
 */
import type { Html, Picture, Text } from '../types';

/** What a new install sees before signing up: a looping video or a picture above a few words. */
export type Slide = { key: string; title: Text; description: Html; picture: Picture; video?: string };

/**
 * The only slide whose picture has a movement, shown with one icon. The video is given by name,
 * without folder or extension.
 */
const train: Slide = {
  key: 'train',
  title: { en: 'Train at home or anywhere', fr: 'Entraîne-toi chez toi ou ailleurs' },
  description: {
    en: 'Strength, HIIT, boxing, yoga: <b>a coach by your side</b> in every session, from ten minutes.',
    fr: 'Renforcement, HIIT, boxe, yoga : <b>un coach à tes côtés</b> à chaque séance, dès dix minutes.',
  },
  picture: { icons: ['high-voltage'], movement: 'overhead-press', colors: ['#FFD7A8', '#FF8C6B'] },
  video: 'presentation-training',
};

/**
 * Used in the default set and in the nutrition one, so its text has to make sense both after
 * training and after food.
 */
const progress: Slide = {
  key: 'progress',
  title: { en: 'A program made for you', fr: 'Un programme fait pour toi' },
  description: {
    en: 'Tell us your goal and your week. You get <b>a plan that fits</b>, session after session.',
    fr: 'Dis-nous ton objectif et ton rythme. Tu reçois <b>un plan qui te ressemble</b>, séance après séance.',
  },
  picture: { icons: ['spiral-calendar', 'check-mark-button'], colors: ['#BFE3D0', '#5FA8A0'] },
  video: 'presentation-planner',
};

/**
 * Opens the nutrition set but comes third by default, so it can't rely on an earlier slide.
 */
const eat: Slide = {
  key: 'eat',
  title: { en: 'Eat well without counting', fr: 'Mange bien sans compter' },
  description: {
    en: 'Simple recipes, weekly menus and <b>a shopping list that writes itself</b>.',
    fr: 'Des recettes simples, des menus à la semaine et <b>une liste de courses qui s’écrit toute seule</b>.',
  },
  picture: { icons: ['green-salad', 'avocado', 'lemon'], colors: ['#E3F0B5', '#8FBF6A'] },
  video: 'presentation-nutrition',
};

/**
 * Has no video, so its picture is all there is to show above the text. It closes the default set
 * and opens the one for friends.
 */
const together: Slide = {
  key: 'together',
  title: { en: 'Never alone', fr: 'À plusieurs, c’est mieux' },
  description: {
    en: 'Invite your friends into a session and <b>move together</b>, each in their own living room.',
    fr: 'Invite tes amis dans une séance et <b>bougez ensemble</b>, chacun dans son salon.',
  },
  picture: { icons: ['raising-hands', 'party-popper'], colors: ['#D9CCF5', '#9A82D6'] },
};

/**
 * Contains all four slides, while the campaign sets pick two each and put their own subject first:
 * nutrition starts with eat, friends with together. A new slide appears nowhere until it is added
 * to a set.
 */
export const defaultSlides = [train, progress, eat, together];

/** Shorter sets for people who come from a campaign. */
export const slidesByMarketingVariant: Record<string, Slide[]> = {
  nutrition: [eat, progress],
  friends: [together, train],
};
