/*
 * Defines how searches can be narrowed, as data: the filter sections for videos, programs and
 * recipes, plus quick filters and popular searches. The kind of a section decides which other
 * properties it has: tag sections list the types of tags they offer, checkboxes name a rule, and
 * coach sections need neither. Sections that videos and programs have in common are constants, and
 * the rest are written in place. The Record types make the compiler ask for an entry when a
 * content type is added. The quick filters are tag keys in plain strings, which it doesn't check.
 */
import type { SearchContentType, TagType } from '../graphql/schemaTypes';
import type { Text } from './types';

/** What a list can be narrowed to: contents with certain tags, by certain coaches, or without something. */
export type FilterSection = { key: string; displayName: Text; description?: Text } & (
  | { kind: 'TAGS'; tagTypes: TagType[] }
  | { kind: 'COACHES' }
  | { kind: 'CHECKBOX'; rule: 'NO_EQUIPMENT' | 'NOT_DONE' }
);

/**
 * Shared by videos and programs, so a change here shows in both lists. It names no coaches,
 * because the kind alone says what it offers.
 */
const coaches: FilterSection = { key: 'coaches', kind: 'COACHES', displayName: { en: 'Coaches', fr: 'Coachs' } };

/**
 * A checkbox has no tags to choose from, only a rule that is on or off. The name of the rule is
 * part of the type, so a new rule has to be added to FilterSection before a section can use it. It
 * stands first in the lists for videos and programs.
 */
const noEquipment: FilterSection = {
  key: 'no-equipment',
  kind: 'CHECKBOX',
  rule: 'NO_EQUIPMENT',
  displayName: { en: 'Without equipment, or with a mat at most', fr: 'Sans matériel, ou juste un tapis' },
};

/**
 * Offers the tags of one type. The type decides what can be chosen, so a new discipline needs a
 * tag of this type and no change here. Both lists that use this section hold the same object.
 */
const discipline: FilterSection = {
  key: 'discipline',
  kind: 'TAGS',
  tagTypes: ['DISCIPLINE'],
  displayName: { en: 'Discipline', fr: 'Discipline' },
};

/**
 * Used for videos and programs alike, but not for recipes, whose sections are all written out in
 * their own list.
 */
const intensity: FilterSection = {
  key: 'intensity',
  kind: 'TAGS',
  tagTypes: ['INTENSITY'],
  displayName: { en: 'Intensity', fr: 'Intensité' },
};

/**
 * Joins two types of tags under one heading, so tools of either type appear as one choice of
 * equipment. Leaving out one type would hide its tags from this section. It's separate from the
 * checkbox for training without equipment, which works by a rule and not by tags.
 */
const equipment: FilterSection = {
  key: 'equipment',
  kind: 'TAGS',
  tagTypes: ['REQUIRED_TOOL', 'BASE_TOOL'],
  displayName: { en: 'Equipment', fr: 'Matériel' },
  description: { en: 'What you would like to use', fr: 'Ce que tu veux utiliser' },
};

/** The sections of each kind of content, from top to bottom. */
export const filterSections: Record<SearchContentType, FilterSection[]> = {
  VIDEO: [
    noEquipment,
    discipline,
    {
      key: 'duration',
      kind: 'TAGS',
      tagTypes: ['PROGRAM_SESSIONS_DURATION'],
      displayName: { en: 'Duration', fr: 'Durée' },
    },
    intensity,
    { key: 'body-zone', kind: 'TAGS', tagTypes: ['BODY_ZONE'], displayName: { en: 'Body zone', fr: 'Zone du corps' } },
    equipment,
    coaches,
    {
      key: 'not-done',
      kind: 'CHECKBOX',
      rule: 'NOT_DONE',
      displayName: { en: 'Only what I haven’t done yet', fr: 'Seulement ce que je n’ai pas encore fait' },
    },
  ],
  PROGRAM: [
    noEquipment,
    {
      key: 'objective',
      kind: 'TAGS',
      tagTypes: ['MACRO_OBJECTIVE'],
      displayName: { en: 'Objective', fr: 'Objectif' },
    },
    discipline,
    intensity,
    { key: 'length', kind: 'TAGS', tagTypes: ['PROGRAM_LENGTH'], displayName: { en: 'Length', fr: 'Durée' } },
    {
      key: 'frequency',
      kind: 'TAGS',
      tagTypes: ['PROGRAM_SESSIONS_FREQUENCY'],
      displayName: { en: 'Sessions', fr: 'Séances' },
    },
    equipment,
    coaches,
  ],
  RECIPE: [
    { key: 'meal', kind: 'TAGS', tagTypes: ['MEAL'], displayName: { en: 'Meal', fr: 'Repas' } },
    {
      key: 'diet',
      kind: 'TAGS',
      tagTypes: ['DIET'],
      displayName: { en: 'Diet', fr: 'Régime' },
      description: { en: 'Recipes that can be adapted included', fr: 'Recettes adaptables comprises' },
    },
    {
      key: 'time',
      kind: 'TAGS',
      tagTypes: ['OTHER'],
      displayName: { en: 'Ready in', fr: 'Prêt en' },
    },
    {
      key: 'advantage',
      kind: 'TAGS',
      tagTypes: ['DISH_ADVANTAGE'],
      displayName: { en: 'Practical', fr: 'Côté pratique' },
    },
    {
      key: 'nutrition',
      kind: 'TAGS',
      tagTypes: ['NUTRITION_OBJECTIVE', 'DISH_INTEREST'],
      displayName: { en: 'Good for', fr: 'Bienfaits' },
    },
    { key: 'region', kind: 'TAGS', tagTypes: ['DISH_REGION'], displayName: { en: 'Cuisine', fr: 'Cuisine' } },
    { key: 'season', kind: 'TAGS', tagTypes: ['SEASON'], displayName: { en: 'Season', fr: 'Saison' } },
  ],
};

/** Tags that can be chosen without opening the filters, the most wanted first. */
export const quickFilters = [
  'PROGRAM_SESSIONS_DURATION_SHORT',
  'MACRO_OBJECTIVE_LOSE_WEIGHT',
  'MACRO_OBJECTIVE_TONE_UP',
  'PROGRAM_LENGTH_SHORT',
  'DISCIPLINE_YOGA',
  'DISCIPLINE_HIIT',
  'DISCIPLINE_STRENGTH',
  'INTENSITY_LOW',
  'ready-in-15-minutes',
  'vegetarian',
  'high-protein',
  'budget',
];

/** What people look for most. */
export const popularSearches: Record<SearchContentType, Text[]> = {
  VIDEO: [
    { en: 'Yoga', fr: 'Yoga' },
    { en: 'Abs', fr: 'Abdos' },
    { en: 'Stretch', fr: 'Étirements' },
    { en: 'Boxing', fr: 'Boxe' },
    { en: 'HIIT', fr: 'HIIT' },
  ],
  PROGRAM: [
    { en: 'Strong back', fr: 'Dos solide' },
    { en: 'Glutes', fr: 'Fessiers' },
    { en: 'Running', fr: 'Course à pied' },
    { en: 'Lose weight', fr: 'Perdre du poids' },
    { en: 'Sleep', fr: 'Dormir' },
  ],
  RECIPE: [
    { en: 'Chicken', fr: 'Poulet' },
    { en: 'Pancakes', fr: 'Pancakes' },
    { en: 'Salad', fr: 'Salade' },
    { en: 'Chocolate', fr: 'Chocolat' },
    { en: 'Lentils', fr: 'Lentilles' },
  ],
};
