/*
 * Describes the onboarding questionnaire as data: the questions in order, the limits on their
 * answers and the condition under which one is asked. A choice either points to a tag by name or
 * brings its own key and label, and both kinds name an icon from the drawings, which the compiler
 * checks. Questions refer to one another by key, as the one on equipment does to the one on place.
 * Those references are plain strings, so they have to be kept in step by hand.
 */
import type { Text } from '../types';
import type { IconName } from './icons';

/** A tag of the catalogue, or a choice of the questionnaire's own. */
type Choice = { tag: string; icon: IconName } | { key: string; displayName: Text; icon: IconName; isExclusive?: true };

/**
 * One question with its limits. A picked choice is identified by its tag or its key, depending on
 * which kind it is.
 */
export type Question = {
  /**
   * Unique among the questions, since enabledBy finds a question by it. Renaming 'place' means
   * changing the condition of 'tools' as well, and the compiler won't point it out.
   */
  key: string;
  title: Text;
  /**
   * Here every question is required except 'tools', which is also the only one with a condition:
   * someone who picks just the gym has no reason to answer it.
   */
  isRequired: boolean;
  /** As many as the user likes, unless given. */
  maxChoices?: number;
  /** Asked only once one of these was picked. */
  enabledBy?: { question: string; choice: string }[];
  /**
   * Both kinds can be mixed in one question: 'tools' has four tags and a choice of its own. Only a
   * choice with its own key can be exclusive, as 'nothing' is, because having no equipment
   * contradicts the other answers.
   */
  choices: Choice[];
};

/**
 * A question comes after the one it depends on, so 'place' stands before 'tools'. Picking home and
 * gym enables 'tools', because one match is enough; gym and outdoors alone don't. The objective
 * takes up to two choices, level and frequency one, and the others have no limit. The keys of
 * frequency are strings, and '5' covers five sessions or more.
 */
export const questions: Question[] = [
  {
    key: 'objective',
    title: { en: 'What do you want to achieve?', fr: 'Quel est ton objectif ?' },
    isRequired: true,
    maxChoices: 2,
    choices: [
      { tag: 'MACRO_OBJECTIVE_LOSE_WEIGHT', icon: 'scale' },
      { tag: 'MACRO_OBJECTIVE_BUILD_MUSCLE', icon: 'dumbbell' },
      { tag: 'MACRO_OBJECTIVE_TONE_UP', icon: 'star' },
      { tag: 'MACRO_OBJECTIVE_GET_FITTER', icon: 'heart' },
      { tag: 'MACRO_OBJECTIVE_MOVE_BETTER', icon: 'compass' },
      { tag: 'MACRO_OBJECTIVE_RELAX', icon: 'moon' },
    ],
  },
  {
    key: 'level',
    title: { en: 'How fit do you feel?', fr: 'Quel est ton niveau ?' },
    isRequired: true,
    maxChoices: 1,
    choices: [
      { key: 'beginner', displayName: { en: 'I’m starting', fr: 'Je débute' }, icon: 'one-bar' },
      { key: 'intermediate', displayName: { en: 'I’m getting there', fr: 'Je progresse' }, icon: 'two-bars' },
      { key: 'advanced', displayName: { en: 'I’m in great shape', fr: 'Je suis en forme' }, icon: 'three-bars' },
    ],
  },
  {
    key: 'place',
    title: { en: 'Where will you train?', fr: 'Où vas-tu t’entraîner ?' },
    isRequired: true,
    choices: [
      { key: 'home', displayName: { en: 'At home', fr: 'À la maison' }, icon: 'house' },
      { key: 'gym', displayName: { en: 'At the gym', fr: 'À la salle' }, icon: 'dumbbell' },
      { key: 'outdoors', displayName: { en: 'Outdoors', fr: 'Dehors' }, icon: 'tree' },
    ],
  },
  {
    key: 'tools',
    title: { en: 'How will you train at home?', fr: 'Chez toi, avec quel matériel ?' },
    isRequired: false,
    enabledBy: [{ question: 'place', choice: 'home' }],
    choices: [
      { tag: 'REQUIRED_TOOL_DUMBBELLS', icon: 'dumbbell' },
      { tag: 'REQUIRED_TOOL_KETTLEBELL', icon: 'kettlebell' },
      { tag: 'REQUIRED_TOOL_RESISTANCE_BAND', icon: 'band' },
      { tag: 'REQUIRED_TOOL_SKIPPING_ROPE', icon: 'rope' },
      {
        key: 'nothing',
        displayName: { en: 'Without equipment', fr: 'Sans matériel' },
        icon: 'nothing',
        isExclusive: true,
      },
    ],
  },
  {
    key: 'frequency',
    title: { en: 'How many sessions a week?', fr: 'Combien de séances par semaine ?' },
    isRequired: true,
    maxChoices: 1,
    choices: [
      { key: '2', displayName: { en: '2 sessions', fr: '2 séances' }, icon: 'two-days' },
      { key: '3', displayName: { en: '3 sessions', fr: '3 séances' }, icon: 'three-days' },
      { key: '4', displayName: { en: '4 sessions', fr: '4 séances' }, icon: 'four-days' },
      { key: '5', displayName: { en: '5 or more', fr: '5 ou plus' }, icon: 'five-days' },
    ],
  },
];
