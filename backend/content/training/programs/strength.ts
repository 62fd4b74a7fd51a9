/*
 * Builds the strength programs of the catalogue as plain data in English and French. Each entry
 * hands its fixed texts, keys and tools to program(), and its timetable to progress(), whose
 * callback returns the sessions for the week number that it receives. Inside the callbacks, set()
 * puts exercises under a name in both languages, and each exercise spreads an entry of moves and
 * lays its own series over it. Getting harder is therefore mostly arithmetic on the week number.
 * Videos, coaches, files and meal plans are named by string keys, so the compiler does not notice
 * a key that matches nothing.
 */
import { scene } from '../../pictures';
import type { Program, Session } from '../../types';
import { intensities, program, progress, rests, series, set } from './build';
import { moves } from './moves';

/**
 * Only strong-foundations uses this session. Its callback puts it first in week 1 and spreads an
 * empty array in the other weeks, so they simply have one session less and no gap in the list. It
 * plays videos and so carries no exerciseSets. The annotation matters: without it TypeScript would
 * widen the type property to string, and the constant would no longer fit Session, which accepts
 * just INTRO, REGULAR or BONUS there. The sessions written out in the callbacks below leave that
 * property unset.
 */
const introduction: Session = {
  name: { en: 'Before you start', fr: 'Avant de commencer' },
  type: 'INTRO',
  videos: ['presentation-training', 'warm-up'],
};

/**
 * Closes the even weeks of strong-foundations: week % 2 === 0 holds for weeks 2 and 4. The
 * callback hands out this same object both times, not a copy, so code that changes it for one week
 * may change it for the other. With the introduction, the weeks have 4, 4, 3 and 4 sessions, 15 in
 * all, while the finisher text speaks of twelve: that number covers the three exercise sessions of
 * each week, 3 times 4. Adding an exercise session means correcting that text in both languages;
 * changing this bonus does not.
 */
const recovery: Session = {
  name: { en: 'Treat your muscles', fr: 'Chouchoute tes muscles' },
  type: 'BONUS',
  videos: ['full-body-stretch'],
};

/**
 * The entries give no weeks, duration or frequency, though Program requires all three, so
 * program() has to supply them. The prose repeats numbers of the code: "six weeks" in
 * dumbbell-builder goes with progress(6, ...), and "three appointments a week" in
 * legs-and-glutes-club with the three sessions of its callback. Change them together, in both
 * languages. A count such as 7 + week, for the first goblet squats, gives 8, 9, 10 and 11; 8 + 2 *
 * week, for the mountain climbers, gives 10, 12, 14 and 16. Series and tempo stand after the
 * spread of a move because later properties win.
 */
export const strengthPrograms: Program[] = [
  program({
    key: 'strong-foundations',
    title: { en: 'Strong Foundations', fr: 'Des bases solides' },
    description: {
      en: 'Never lifted a weight? Perfect. In four weeks Inès teaches you the moves that all strength training is built on, one repetition more at a time. You will know how to squat, push and pull with confidence, at home or in a gym.',
      fr: 'Tu n’as jamais soulevé un poids ? Parfait. En quatre semaines, Inès t’apprend les mouvements sur lesquels repose toute la musculation, une répétition de plus à la fois. Tu sauras fléchir, pousser et tirer en confiance, à la maison comme en salle.',
    },
    picture: scene('sand', 'overhead-press', 'seedling'),
    coaches: ['ines'],
    sessionsDuration: { en: '15 to 20 min', fr: '15 à 20 min' },
    intensity: intensities.moderate,
    bodyZones: { en: 'Full body', fr: 'Corps entier' },
    macroObjectives: ['MACRO_OBJECTIVE_BUILD_MUSCLE', 'MACRO_OBJECTIVE_TONE_UP'],
    requiredTools: ['REQUIRED_TOOL_DUMBBELLS', 'BASE_TOOL_MAT', 'BASE_TOOL_CHAIR'],
    optionalTools: ['REQUIRED_TOOL_KETTLEBELL'],
    finisherText: {
      en: 'Four weeks, twelve sessions, and moves that will serve you for life. Take a few easy days, then choose slightly heavier weights for what comes next.',
      fr: 'Quatre semaines, douze séances et des gestes qui te serviront toute la vie. Prends quelques jours tranquilles, puis choisis des poids un peu plus lourds pour la suite.',
    },
    sessionsByWeek: progress(4, week => [
      ...(week === 1 ? [introduction] : []),
      {
        name: { en: 'Legs and glutes', fr: 'Jambes et fessiers' },
        exerciseSets: [
          set('Thighs', 'Cuisses', { ...moves.gobletSquat, series: series(3, 7 + week, 60) }),
          set('Glutes', 'Fessiers', { ...moves.bridge, series: series(3, 10 + week, 45) }),
          set('Balance', 'Équilibre', { ...moves.reverseLunge, series: series(2, 5 + week, 45) }),
        ],
      },
      {
        name: { en: 'Upper body', fr: 'Haut du corps' },
        exerciseSets: [
          set('Chest and arms', 'Pectoraux et bras', { ...moves.inclinePushUp, series: series(3, 6 + week, 60) }),
          set('Back', 'Dos', { ...moves.plankRow, series: series(3, 5 + week, 60) }),
          set('Core', 'Sangle abdominale', { ...moves.plank, series: series(3, 3 + week, 30) }),
        ],
      },
      {
        name: { en: 'Everything together', fr: 'Tout le corps' },
        exerciseSets: [
          set('Legs', 'Jambes', { ...moves.sumoSquat, series: series(3, 8 + week, 45) }),
          set('Chest', 'Pectoraux', { ...moves.inclinePushUp, series: series(2, 7 + week, 45) }),
          set('Last effort', 'Dernier effort', { ...moves.mountainClimber, series: series(3, 8 + 2 * week, 45) }),
        ],
      },
      ...(week % 2 === 0 ? [recovery] : []),
    ]),
    enrolledUserCount: 18_742,
    teaserVideo: 'full-body-strength',
    file: 'shopping-guide',
    mealPlans: ['balanced-week', 'high-protein-week'],
  }),

  program({
    key: 'dumbbell-builder',
    title: { en: 'Dumbbell Builder', fr: 'Objectif muscle' },
    description: {
      en: 'Two dumbbells and six weeks to build muscle. The repetitions go down as your weights go up, then you start again, stronger. Super sets keep the sessions short; the last series is yours to push as far as your form allows.',
      fr: 'Deux haltères et six semaines pour prendre du muscle. Les répétitions baissent à mesure que tes poids montent, puis tu recommences, en plus fort. Les super sets gardent les séances courtes ; la dernière série, tu la pousses aussi loin que ta technique le permet.',
    },
    picture: scene('slate', 'plank-row', 'fire'),
    coaches: ['ines', 'theo'],
    sessionsDuration: { en: '20 to 30 min', fr: '20 à 30 min' },
    intensity: intensities.intense,
    bodyZones: { en: 'Full body, one half at a time', fr: 'Corps entier, une moitié à la fois' },
    macroObjectives: ['MACRO_OBJECTIVE_BUILD_MUSCLE'],
    requiredTools: ['REQUIRED_TOOL_DUMBBELLS', 'BASE_TOOL_MAT'],
    finisherText: {
      en: 'Look back at the weights of your first week: that difference is all yours. Give yourself one light week before the next big program.',
      fr: 'Regarde les poids de ta première semaine : cet écart, tu ne le dois qu’à toi. Offre-toi une semaine légère avant le prochain gros programme.',
    },
    sessionsByWeek: progress(6, week => {
      // Runs a cycle of three weeks twice: weeks 1 to 6 get 12, 10, 8, 12, 10 and 8 repetitions.
      // Subtracting 1 turns the week number into an index from 0, and the remainder brings week 4
      // back to the start: (4 - 1) % 3 is 0, which gives 12. Without the remainder, week 4 would
      // read past the end and get undefined, and repetitions + 4 below would be NaN. The 3 is the
      // length of the list, so a longer cycle needs both changed. No weight stands in the data;
      // the description tells the user to raise it.
      const repetitions = [12, 10, 8][(week - 1) % 3];
      // The plank and the mountain climber follow the week itself and rise to 11 and 22; the other
      // exercises use the count above, the two-legged bridge with 4 more (16, 14, 12). In the
      // super set, the exercises get series without a rest, and rests(4, 90), placed after the
      // spread of set(), gives the set its series in common. Its 4 has to match the 4 of both
      // exercises. The last push-ups join two lists: in week 2, series(2, 10, 75), then one series
      // until failure, which has no count, with 120 seconds of rest.
      return [
        {
          name: { en: 'Legs, heavy and slow', fr: 'Jambes, lourd et lent' },
          exerciseSets: [
            set('Thighs', 'Cuisses', { ...moves.gobletSquat, series: series(4, repetitions, 90) }),
            set('One leg at a time', 'Une jambe à la fois', {
              ...moves.splitSquat,
              series: series(3, repetitions, 75),
            }),
            set('Glutes', 'Fessiers', { ...moves.singleLegBridge, series: series(3, repetitions, 60) }),
          ],
        },
        {
          name: { en: 'Push and pull', fr: 'Pousser et tirer' },
          exerciseSets: [
            {
              ...set(
                'Super set: chest and back',
                'Super set : pectoraux et dos',
                { ...moves.pushUp, series: series(4, repetitions) },
                { ...moves.plankRow, series: series(4, repetitions) },
              ),
              series: rests(4, 90),
            },
            set('Core', 'Sangle abdominale', { ...moves.plank, series: series(3, 5 + week, 45) }),
          ],
        },
        {
          name: { en: 'Glutes and hamstrings', fr: 'Fessiers et ischios' },
          exerciseSets: [
            set('Glutes', 'Fessiers', { ...moves.bridge, series: series(4, repetitions + 4, 60) }),
            set('Inner thighs', 'Adducteurs', { ...moves.sumoSquat, series: series(4, repetitions, 75) }),
            set('Balance', 'Équilibre', { ...moves.reverseLunge, series: series(3, repetitions, 60) }),
          ],
        },
        {
          name: { en: 'Arms, shoulders and pride', fr: 'Bras, épaules et fierté' },
          exerciseSets: [
            set('Back and biceps', 'Dos et biceps', { ...moves.plankRow, series: series(3, repetitions, 75) }),
            set('Give it all', 'Donne tout', {
              ...moves.pushUp,
              series: [...series(2, repetitions, 75), { repetitionsUntilFailure: true, restTimeSeconds: 120 }],
            }),
            set('Core', 'Sangle abdominale', { ...moves.mountainClimber, series: series(3, 10 + 2 * week, 45) }),
          ],
        },
      ];
    }),
    enrolledUserCount: 9_386,
    teaserVideo: 'upper-body-strength',
    promotionalLabel: { en: 'New', fr: 'Nouveau' },
    file: 'shopping-guide',
    mealPlans: ['high-protein-week'],
  }),

  program({
    key: 'legs-and-glutes-club',
    title: { en: 'Legs & Glutes Club', fr: 'Le club jambes et fessiers' },
    description: {
      en: 'Three appointments a week with your lower body, without a single jump. Clara brings the precision, the band brings the burn. Stairs will never feel the same again.',
      fr: 'Trois rendez-vous par semaine avec le bas de ton corps, sans un seul saut. Clara apporte la précision, l’élastique apporte la brûlure. Tu ne monteras plus jamais les escaliers de la même façon.',
    },
    picture: scene('rose', 'sumo-squat', 'peach'),
    coaches: ['clara', 'ines'],
    sessionsDuration: { en: '15 to 25 min', fr: '15 à 25 min' },
    intensity: intensities.moderate,
    bodyZones: { en: 'Thighs, glutes, calves', fr: 'Cuisses, fessiers, mollets' },
    macroObjectives: ['MACRO_OBJECTIVE_TONE_UP', 'MACRO_OBJECTIVE_BUILD_MUSCLE'],
    requiredTools: ['REQUIRED_TOOL_RESISTANCE_BAND', 'BASE_TOOL_MAT'],
    optionalTools: ['REQUIRED_TOOL_DUMBBELLS'],
    finisherText: {
      en: 'Your legs have carried you through the whole program. Thank them with a long stretch, and keep one of these sessions in your week.',
      fr: 'Tes jambes ont tenu jusqu’au bout du programme. Remercie-les avec un bon étirement, et garde une de ces séances dans ta semaine.',
    },
    sessionsByWeek: progress(4, week => [
      {
        name: { en: 'Glutes awake', fr: 'Réveil des fessiers' },
        exerciseSets: [
          set('Both legs', 'Deux jambes', { ...moves.bridge, series: series(3, 12 + 2 * week, 40) }),
          set('One leg', 'Une jambe', { ...moves.singleLegBridge, series: series(3, 6 + week, 40) }),
        ],
      },
      { name: { en: 'Band and burn', fr: 'Un élastique et ça chauffe' }, videos: ['band-glutes'] },
      {
        name: { en: 'Thighs from every side', fr: 'Les cuisses sous tous les angles' },
        exerciseSets: [
          set('Front', 'Avant', { ...moves.squat, series: series(3, 10 + 2 * week, 45) }),
          set('Inside', 'Intérieur', { ...moves.sumoSquat, series: series(3, 10 + week, 45) }),
          set('Balance', 'Équilibre', { ...moves.splitSquat, series: series(2, 6 + week, 45) }),
        ],
      },
    ]),
    enrolledUserCount: 22_918,
    teaserVideo: 'band-glutes',
    mealPlans: ['balanced-week', 'vegetarian-week'],
  }),

  program({
    key: 'first-push-ups',
    title: { en: 'My First Push-Ups', fr: 'Mes premières pompes' },
    description: {
      en: 'From the chair to the floor in three weeks. You go at your own pace, and every third session shows how far you have come. Note your best series: the number will surprise you.',
      fr: 'De la chaise au sol en trois semaines. Tu avances à ton rythme, et une séance sur trois te montre le chemin parcouru. Note ta meilleure série : le chiffre va te surprendre.',
    },
    picture: scene('honey', 'push-up', 'chart-increasing'),
    coaches: ['theo'],
    sessionsDuration: { en: '10 to 15 min', fr: '10 à 15 min' },
    intensity: intensities.moderate,
    bodyZones: { en: 'Chest, arms, core', fr: 'Pectoraux, bras, sangle abdominale' },
    macroObjectives: ['MACRO_OBJECTIVE_BUILD_MUSCLE', 'MACRO_OBJECTIVE_MOVE_BETTER'],
    requiredTools: ['BASE_TOOL_CHAIR', 'BASE_TOOL_MAT'],
    finisherText: {
      en: 'One push-up or twenty, they are real and they are yours. Do a few every other day and they will stay with you.',
      fr: 'Une pompe ou vingt, elles sont vraies et elles sont à toi. Fais-en quelques-unes un jour sur deux et elles te resteront.',
    },
    sessionsByWeek: progress(3, week => [
      {
        name: { en: 'Build the base', fr: 'Pose les fondations' },
        exerciseSets: [
          set('Push', 'Pousser', { ...moves.inclinePushUp, series: series(4, 5 + week, 60) }),
          set('Hold', 'Tenir', { ...moves.plank, series: series(3, 3 + week, 45) }),
        ],
      },
      {
        name: { en: 'Down slowly', fr: 'Descends lentement' },
        exerciseSets: [
          set('Lower yourself', 'Freine la descente', {
            ...moves.pushUp,
            tempo: {
              en: '5 seconds down, knees on the floor to come up',
              fr: '5 secondes pour descendre, remonte sur les genoux',
            },
            series: series(4, 2 + week, 75),
          }),
          set('Shoulders and core', 'Épaules et abdos', {
            ...moves.mountainClimber,
            series: series(3, 6 + 2 * week, 45),
          }),
        ],
      },
      {
        name: { en: 'Show yourself', fr: 'Épate-toi' },
        exerciseSets: [
          set('Warm up', 'Échauffement', { ...moves.inclinePushUp, series: series(2, 6, 60) }),
          set('Your best series', 'Ta meilleure série', {
            ...moves.pushUp,
            series: [{ repetitionsUntilFailure: true }],
          }),
        ],
      },
    ]),
    enrolledUserCount: 7_254,
    teaserVideo: 'push-up',
    isAutonomous: true,
  }),
];
