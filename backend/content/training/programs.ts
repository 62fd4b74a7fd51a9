/*
 * Joins the themed program lists into the single array that lookups and checks by key work on.
 */
import type { Program } from '../types';
import { cardioPrograms } from './programs/cardio';
import { everydayPrograms } from './programs/everyday';
import { gentlePrograms } from './programs/gentle';
import { strengthPrograms } from './programs/strength';

/**
 * The spreads fix the order, strength first and everyday last; a new list must be added here to be
 * included.
 */
export const programs: Program[] = [...strengthPrograms, ...cardioPrograms, ...gentlePrograms, ...everydayPrograms];
