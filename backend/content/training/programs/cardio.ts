/*
 * Defines the cardio programs as plans that `program` completes: from `sessionsByWeek` it counts
 * the weeks, words the duration and frequency, and labels each week. The weeks are either written
 * out one by one or produced by `progress`, which calls its function with week 1, 2 and so on, so
 * that repetitions and choices of video can depend on the week. A session names existing videos by
 * key or builds exercise sets from `moves`. There `series` comes after the spread, so it sets the
 * repetitions and rests for that week.
 */
import { scene } from '../../pictures';
import type { Program } from '../../types';
import { intensities, program, progress, series, set } from './build';
import { moves } from './moves';

/**
 * The frequency is counted from the first week alone, so each program keeps the same number of
 * sessions in each week. Fit & Light has 6 weeks of 5 sessions, the thirty that its finisher text
 * names; that text is written by hand and must follow any change. Its squats, `10 + week`, rise
 * from 11 to 16. In Boxing Camp, `week < 3` gives the basics in weeks 1 and 2 and the six rounds
 * in 3 and 4, while `week % 2 === 1` puts HIIT in weeks 1 and 3 and core work in 2 and 4.
 */
export const cardioPrograms: Program[] = [
  program({
    key: 'hiit-kick-start',
    title: { en: 'HIIT Kick-Start', fr: 'HIIT, premier élan' },
    description: {
      en: 'Short efforts, honest breaks, and music that pulls you along. You begin without jumps and finish on the summit. Twenty minutes are enough to feel your heart, and your smile, get bigger.',
      fr: 'Des efforts courts, de vraies pauses et une musique qui t’emporte. Tu commences sans sauts et tu finis au sommet. Vingt minutes suffisent pour sentir ton cœur, et ton sourire, s’agrandir.',
    },
    picture: scene('honey', 'running', 'high-voltage'),
    coaches: ['theo'],
    sessionsDuration: { en: '15 to 25 min', fr: '15 à 25 min' },
    intensity: intensities.intense,
    bodyZones: { en: 'Full body', fr: 'Corps entier' },
    macroObjectives: ['MACRO_OBJECTIVE_LOSE_WEIGHT', 'MACRO_OBJECTIVE_GET_FITTER'],
    requiredTools: ['BASE_TOOL_MAT'],
    finisherText: {
      en: 'You made it to the summit! Notice how quickly you catch your breath now: that is your heart saying thank you.',
      fr: 'Te voilà au sommet ! Remarque comme tu reprends vite ton souffle : c’est ton cœur qui te dit merci.',
    },
    sessionsByWeek: [
      [
        { name: { en: 'Both feet on the ground', fr: 'Les deux pieds sur terre' }, videos: ['hiit-no-jumps'] },
        { name: { en: 'A core that holds', fr: 'Un gainage qui tient' }, videos: ['warm-up', 'ten-minute-core'] },
        { name: { en: 'First sparks', fr: 'Premières étincelles' }, videos: ['warm-up', 'hiit-express'] },
      ],
      [
        { name: { en: 'A steady fire', fr: 'Un feu qui dure' }, videos: ['hiit-no-jumps'] },
        { name: { en: 'Short and sharp', fr: 'Court et vif' }, videos: ['warm-up', 'hiit-express'] },
        { name: { en: 'Fists up', fr: 'Lève les poings' }, videos: ['boxing-basics'] },
      ],
      [
        { name: { en: 'Beat your first week', fr: 'Fais mieux qu’en semaine 1' }, videos: ['warm-up', 'hiit-express'] },
        { name: { en: 'Gather strength', fr: 'Reprends des forces' }, videos: ['full-body-stretch'] },
        { name: { en: 'The summit', fr: 'Le sommet' }, videos: ['hiit-summit'] },
      ],
    ],
    enrolledUserCount: 31_067,
    teaserVideo: 'hiit-express',
    file: 'shopping-guide',
    mealPlans: ['light-and-quick-week'],
  }),

  program({
    key: 'boxing-camp',
    title: { en: 'Boxing Camp', fr: 'Camp de boxe' },
    description: {
      en: 'No ring, no gloves, no opponent but yesterday’s you. Théo starts with your guard and your feet and takes you to six full rounds. Great for your heart, even better after a bad day.',
      fr: 'Pas de ring, pas de gants, pas d’autre adversaire que toi, version d’hier. Théo commence par ta garde et tes appuis et t’emmène jusqu’à six rounds complets. Excellent pour le cœur, encore meilleur après une sale journée.',
    },
    picture: scene('peach', 'boxing'),
    coaches: ['theo'],
    sessionsDuration: { en: '15 to 30 min', fr: '15 à 30 min' },
    intensity: intensities.veryIntense,
    bodyZones: { en: 'Shoulders, core, legs', fr: 'Épaules, sangle abdominale, jambes' },
    macroObjectives: ['MACRO_OBJECTIVE_GET_FITTER', 'MACRO_OBJECTIVE_LOSE_WEIGHT', 'MACRO_OBJECTIVE_RELAX'],
    requiredTools: ['BASE_TOOL_MAT'],
    optionalTools: ['REQUIRED_TOOL_SKIPPING_ROPE'],
    finisherText: {
      en: 'Ding! That was the last bell. You stand taller, move lighter and hit straighter than four weeks ago.',
      fr: 'Ding ! C’était le dernier gong. Tu te tiens mieux, tu bouges avec plus de légèreté et tu frappes plus juste qu’il y a quatre semaines.',
    },
    sessionsByWeek: progress(4, week => [
      week < 3
        ? { name: { en: 'School of boxing', fr: 'L’école de la boxe' }, videos: ['boxing-basics'] }
        : { name: { en: 'Round after round', fr: 'Round après round' }, videos: ['boxing-six-rounds'] },
      {
        name: { en: 'Fast hands, strong legs', fr: 'Mains rapides, jambes solides' },
        exerciseSets: [
          set('Wake up', 'Réveil', { ...moves.jumpingJack, series: series(3, 20 + 5 * week, 30) }),
          set('Combination', 'Enchaînement', { ...moves.jabCross, series: series(4, 16 + 4 * week, 45) }),
          set('Legs', 'Jambes', { ...moves.squat, series: series(3, 10 + 2 * week, 45) }),
          set('Core', 'Sangle abdominale', { ...moves.mountainClimber, series: series(3, 10 + 2 * week, 45) }),
        ],
      },
      week % 2 === 1
        ? { name: { en: 'Light feet', fr: 'Pieds légers' }, videos: ['warm-up', 'hiit-express'] }
        : {
            name: { en: 'Steel in the middle', fr: 'Des abdos en acier' },
            videos: ['warm-up', 'ten-minute-core'],
          },
    ]),
    enrolledUserCount: 12_493,
    teaserVideo: 'boxing-six-rounds',
  }),

  program({
    key: 'run-stronger',
    title: { en: 'Run Stronger', fr: 'Cours plus fort' },
    description: {
      en: 'You do the running, we do the rest. Two sessions a week for legs that hold, hips that follow and a back that stays tall on the last kilometre. Samir planned it, trail runner Mina tested every hill of it.',
      fr: 'Toi, tu cours ; nous, on s’occupe du reste. Deux séances par semaine pour des jambes qui tiennent, des hanches qui suivent et un dos droit jusqu’au dernier kilomètre. Samir l’a conçu, la traileuse Mina l’a testé dans toutes les côtes.',
    },
    picture: scene('sky', 'running', 'mountain'),
    coaches: ['samir', 'mina'],
    sessionsDuration: { en: '15 to 25 min', fr: '15 à 25 min' },
    intensity: intensities.moderate,
    bodyZones: { en: 'Legs, hips, core', fr: 'Jambes, hanches, sangle abdominale' },
    macroObjectives: ['MACRO_OBJECTIVE_GET_FITTER', 'MACRO_OBJECTIVE_MOVE_BETTER'],
    requiredTools: ['BASE_TOOL_MAT', 'BASE_TOOL_CHAIR'],
    optionalTools: ['REQUIRED_TOOL_DUMBBELLS'],
    finisherText: {
      en: 'Next time a hill comes, smile at it. Keep one strength session a week and your knees will keep thanking you.',
      fr: 'À la prochaine côte, fais-lui un sourire. Garde une séance de renforcement par semaine et tes genoux continueront à te remercier.',
    },
    sessionsByWeek: [
      [
        { name: { en: 'Legs that hold', fr: 'Des jambes qui tiennent' }, videos: ['runner-strength'] },
        { name: { en: 'Hips that follow', fr: 'Des hanches qui suivent' }, videos: ['hip-mobility', 'desk-break'] },
      ],
      [
        { name: { en: 'Steady on one leg', fr: 'Stable sur une jambe' }, videos: ['runner-strength'] },
        {
          name: { en: 'Tall to the finish', fr: 'Le dos droit jusqu’à l’arrivée' },
          videos: ['warm-up', 'ten-minute-core'],
        },
      ],
      [
        { name: { en: 'Hills without hills', fr: 'Des côtes sans côtes' }, videos: ['legs-and-glutes'] },
        { name: { en: 'Loosen the stride', fr: 'Délie ta foulée' }, videos: ['full-body-stretch'] },
      ],
      [
        { name: { en: 'Final climb', fr: 'Dernière montée' }, videos: ['runner-strength'] },
        { name: { en: 'Fresh for Sunday', fr: 'En forme pour dimanche' }, videos: ['hip-mobility', 'desk-break'] },
      ],
    ],
    enrolledUserCount: 5_821,
    teaserVideo: 'runner-strength',
    promotionalLabel: { en: 'With a guest', fr: 'Avec une invitée' },
    mealPlans: ['balanced-week'],
  }),

  program({
    key: 'fit-and-light',
    title: { en: 'Fit & Light', fr: 'Forme et légèreté' },
    description: {
      en: 'Five short sessions a week, because little and often works. Strength keeps your muscles, cardio uses the energy, and every Friday is for stretching. With regular meals, a steady and lasting change is realistic: no miracles, just you.',
      fr: 'Cinq séances courtes par semaine, parce que peu mais souvent, ça marche. Le renforcement préserve tes muscles, le cardio dépense l’énergie, et le vendredi, on s’étire. Avec des repas réguliers, un changement progressif et durable est réaliste : pas de miracle, juste toi.',
    },
    picture: scene('lagoon', 'jumping-jack', 'green-apple'),
    coaches: ['ines', 'theo', 'elsa'],
    sessionsDuration: { en: '15 to 25 min', fr: '15 à 25 min' },
    intensity: intensities.intense,
    bodyZones: { en: 'Full body', fr: 'Corps entier' },
    macroObjectives: ['MACRO_OBJECTIVE_LOSE_WEIGHT', 'MACRO_OBJECTIVE_TONE_UP'],
    requiredTools: ['BASE_TOOL_MAT'],
    optionalTools: ['REQUIRED_TOOL_DUMBBELLS'],
    finisherText: {
      en: 'Thirty sessions! That is no longer a program, it is a habit. Keep the two or three sessions you liked most and build your weeks around them.',
      fr: 'Trente séances ! Ce n’est plus un programme, c’est une habitude. Garde les deux ou trois séances que tu as préférées et construis tes semaines autour.',
    },
    sessionsByWeek: progress(6, week => [
      {
        name: { en: 'Legs and glutes', fr: 'Jambes et fessiers' },
        exerciseSets: [
          set('Thighs', 'Cuisses', { ...moves.squat, series: series(3, 10 + week, 45) }),
          set('Balance', 'Équilibre', { ...moves.reverseLunge, series: series(3, 6 + week, 45) }),
          set('Glutes', 'Fessiers', { ...moves.bridge, series: series(3, 12 + week, 30) }),
        ],
      },
      week < 4
        ? {
            name: { en: 'Heart up, feet down', fr: 'Le cœur accélère, les pieds restent au sol' },
            videos: ['hiit-no-jumps'],
          }
        : { name: { en: 'Climb higher', fr: 'Monte plus haut' }, videos: ['hiit-summit'] },
      {
        name: { en: 'Strong centre', fr: 'Gainage solide' },
        videos: week % 2 === 1 ? ['warm-up', 'ten-minute-core'] : ['pilates-core'],
      },
      {
        name: { en: 'Upper body', fr: 'Haut du corps' },
        exerciseSets: [
          set('Chest and arms', 'Pectoraux et bras', { ...moves.pushUp, series: series(3, 4 + week, 60) }),
          set('Boxer’s shoulders', 'Épaules de boxeur', { ...moves.jabCross, series: series(3, 20 + 2 * week, 30) }),
          set('Core', 'Sangle abdominale', { ...moves.plank, series: series(3, 4 + week, 30) }),
        ],
      },
      { name: { en: 'Friday stretch', fr: 'Les étirements du vendredi' }, videos: ['full-body-stretch'] },
    ]),
    enrolledUserCount: 27_540,
    teaserVideo: 'hiit-no-jumps',
    file: 'shopping-guide',
    mealPlans: ['light-and-quick-week', 'balanced-week', 'vegetarian-week'],
  }),
];
