/*
 * Holds the people whom videos and programs name by `key` in their `coaches` lists, each with a
 * title in English and French.
 */
import type { Coach } from '../types';

/**
 * Keys must stay unique, and changing one means changing each reference to it, as in `coaches:
 * ['samir', 'mina']`. `isGuest` is set for guests and left out for everyone else.
 */
export const coaches: Coach[] = [
  { key: 'ines', name: 'Inès Valcourt', title: { en: 'Strength coach', fr: 'Coach en renforcement' } },
  { key: 'theo', name: 'Théo Marsanne', title: { en: 'HIIT and boxing coach', fr: 'Coach HIIT et boxe' } },
  { key: 'nora', name: 'Nora Belhadi', title: { en: 'Yoga teacher', fr: 'Professeure de yoga' } },
  { key: 'clara', name: 'Clara Estrevel', title: { en: 'Pilates teacher', fr: 'Professeure de Pilates' } },
  { key: 'samir', name: 'Samir Oukaci', title: { en: 'Running coach', fr: 'Coach de course à pied' } },
  { key: 'elsa', name: 'Elsa Brandvik', title: { en: 'Dietitian', fr: 'Diététicienne' } },
  { key: 'jonas', name: 'Jonas Aldemar', title: { en: 'Physiotherapist', fr: 'Kinésithérapeute' }, isGuest: true },
  { key: 'mina', name: 'Mina Takeshiro', title: { en: 'Trail runner', fr: 'Traileuse' }, isGuest: true },
];
