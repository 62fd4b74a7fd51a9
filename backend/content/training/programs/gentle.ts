/*
 * Builds four slower-paced bilingual programs when the module loads and exports them as one array,
 * each passed through `program`. Here `sessionsByWeek` is written out by hand as nested arrays,
 * the outer one for weeks and the inner one for the sessions of a week, because names and videos
 * change from week to week and no single template would fit. Almost all sessions only list videos;
 * back-to-it also has two sessions of exercise sets, which combine entries of the shared `moves`
 * table with series chosen on the spot.
 */
import { scene } from '../../pictures';
import type { Program } from '../../types';
import { intensities, program, series, set } from './build';
import { moves } from './moves';

/**
 * The position of an inner array is its week, so moving one changes the progression: in
 * yoga-from-zero, slow-flow-yoga first appears in the third array, after two weeks of single
 * postures and stretches. The number of arrays must also match the texts, such as four weeks there
 * and three in pilates-posture. In back-to-it the load is typed in by hand: squats go from 2
 * series of 8, 16 in total, to 3 of 10, 30 in total. Its `inclinePushUp` is done on a chair, so
 * BASE_TOOL_CHAIR has to stay in `requiredTools`. The hip stretches leave out the third argument
 * of `series`.
 */
export const gentlePrograms: Program[] = [
  program({
    key: 'yoga-from-zero',
    title: { en: 'Yoga from Zero', fr: 'Le yoga depuis zéro' },
    description: {
      en: 'You don’t need to touch your toes to begin. Nora explains every posture, offers an easier one and leaves you time to breathe. After four weeks you follow a whole flow without looking at the screen.',
      fr: 'Pas besoin de toucher tes orteils pour commencer. Nora explique chaque posture, en propose une plus simple et te laisse le temps de respirer. Après quatre semaines, tu suis un enchaînement entier sans regarder l’écran.',
    },
    picture: scene('lilac', 'lotus', 'lotus'),
    coaches: ['nora'],
    sessionsDuration: { en: '15 to 35 min', fr: '15 à 35 min' },
    intensity: intensities.gentle,
    bodyZones: { en: 'Full body', fr: 'Corps entier' },
    macroObjectives: ['MACRO_OBJECTIVE_RELAX', 'MACRO_OBJECTIVE_MOVE_BETTER'],
    requiredTools: ['BASE_TOOL_MAT'],
    optionalTools: ['BASE_TOOL_CUSHION'],
    finisherText: {
      en: 'Take one more breath. This calm is a place you can come back to, with or without a mat.',
      fr: 'Accorde-toi encore une respiration. Ce calme est un endroit où tu peux revenir, avec ou sans tapis.',
    },
    sessionsByWeek: [
      [
        { name: { en: 'Greet the morning', fr: 'Salue le matin' }, videos: ['morning-yoga'] },
        { name: { en: 'Open your hips', fr: 'Ouvre tes hanches' }, videos: ['warm-up', 'hip-mobility'] },
        { name: { en: 'Breathe out the day', fr: 'Souffle ta journée' }, videos: ['evening-yoga'] },
      ],
      [
        { name: { en: 'Stand like a mountain', fr: 'Tiens-toi comme une montagne' }, videos: ['morning-yoga'] },
        { name: { en: 'Long lines', fr: 'Étire-toi en longueur' }, videos: ['full-body-stretch'] },
        { name: { en: 'Soft landing', fr: 'Atterrissage en douceur' }, videos: ['evening-yoga'] },
      ],
      [
        { name: { en: 'Salute the sun', fr: 'Salue le soleil' }, videos: ['morning-yoga'] },
        { name: { en: 'Support from within', fr: 'Le soutien vient de l’intérieur' }, videos: ['pilates-essentials'] },
        { name: { en: 'Your first flow', fr: 'Ton premier flow' }, videos: ['slow-flow-yoga'] },
      ],
      [
        { name: { en: 'Morning by heart', fr: 'Le matin par cœur' }, videos: ['morning-yoga'] },
        { name: { en: 'Rest is practice too', fr: 'Le repos aussi se pratique' }, videos: ['evening-yoga'] },
        { name: { en: 'Flow with closed eyes', fr: 'Le flow les yeux fermés' }, videos: ['slow-flow-yoga'] },
      ],
    ],
    enrolledUserCount: 34_215,
    teaserVideo: 'morning-yoga',
    mealPlans: ['vegetarian-week'],
  }),

  program({
    key: 'pilates-posture',
    title: { en: 'Pilates for Posture', fr: 'Pilates et posture' },
    description: {
      en: 'Small moves, big difference. Clara works on the deep muscles that hold you upright, so that long desk days, queues and shopping bags weigh less on you.',
      fr: 'De petits mouvements, une grande différence. Clara fait travailler les muscles profonds qui soutiennent ton dos, pour que les heures de bureau, les files d’attente et les sacs de courses te pèsent moins.',
    },
    picture: scene('rose', 'single-leg-bridge', 'sparkles'),
    coaches: ['clara'],
    sessionsDuration: { en: '15 to 25 min', fr: '15 à 25 min' },
    intensity: intensities.moderate,
    bodyZones: { en: 'Core and back', fr: 'Sangle abdominale et dos' },
    macroObjectives: ['MACRO_OBJECTIVE_MOVE_BETTER', 'MACRO_OBJECTIVE_TONE_UP', 'MACRO_OBJECTIVE_RELAX'],
    requiredTools: ['BASE_TOOL_MAT', 'BASE_TOOL_CHAIR', 'REQUIRED_TOOL_RESISTANCE_BAND'],
    finisherText: {
      en: 'Check the mirror: shoulders down, neck long. Three weeks of small moves did that.',
      fr: 'Regarde-toi dans le miroir : épaules basses, nuque longue. Trois semaines de petits mouvements ont fait ça.',
    },
    sessionsByWeek: [
      [
        { name: { en: 'Find your centre', fr: 'Trouve ton centre' }, videos: ['pilates-essentials'] },
        { name: { en: 'Undo the desk', fr: 'Efface le bureau' }, videos: ['desk-break', 'hip-mobility'] },
        { name: { en: 'Roll and lengthen', fr: 'Déroule et allonge' }, videos: ['pilates-essentials'] },
      ],
      [
        { name: { en: 'Go deeper', fr: 'Va plus profond' }, videos: ['pilates-core'] },
        { name: { en: 'Glutes hold the back', fr: 'Les fessiers tiennent le dos' }, videos: ['band-glutes'] },
        { name: { en: 'Slow is strong', fr: 'Lent, donc fort' }, videos: ['pilates-essentials'] },
      ],
      [
        { name: { en: 'Precision', fr: 'Précision' }, videos: ['pilates-core'] },
        { name: { en: 'Room to breathe', fr: 'De la place pour respirer' }, videos: ['full-body-stretch'] },
        { name: { en: 'Stand tall', fr: 'La tête haute' }, videos: ['pilates-core'] },
      ],
    ],
    enrolledUserCount: 14_680,
    teaserVideo: 'pilates-essentials',
  }),

  program({
    key: 'move-freely',
    title: { en: 'Move Freely', fr: 'Libre de bouger' },
    description: {
      en: 'A quarter of an hour a day for hips, back and shoulders that have been sitting too long. Physiotherapist Jonas keeps it gentle: you should feel a stretch, never a pain.',
      fr: 'Un quart d’heure par jour pour des hanches, un dos et des épaules restés assis trop longtemps. Jonas, kinésithérapeute, y va en douceur : ça doit étirer, jamais faire mal.',
    },
    picture: scene('sage', 'stretch', 'butterfly'),
    coaches: ['jonas', 'nora'],
    sessionsDuration: { en: '5 to 20 min', fr: '5 à 20 min' },
    intensity: intensities.gentle,
    bodyZones: { en: 'Hips, back, shoulders', fr: 'Hanches, dos, épaules' },
    macroObjectives: ['MACRO_OBJECTIVE_MOVE_BETTER', 'MACRO_OBJECTIVE_RELAX'],
    requiredTools: ['BASE_TOOL_MAT', 'BASE_TOOL_CHAIR'],
    optionalTools: ['BASE_TOOL_CUSHION'],
    finisherText: {
      en: 'Turn your head, roll your shoulders: lighter, isn’t it? Keep the five-minute desk break. It fits into any day.',
      fr: 'Tourne la tête, roule les épaules : plus léger, non ? Garde la pause bureau de cinq minutes. Elle tient dans toutes les journées.',
    },
    sessionsByWeek: [
      [
        { name: { en: 'Hips first', fr: 'Les hanches d’abord' }, videos: ['hip-mobility'] },
        { name: { en: 'Between two meetings', fr: 'Entre deux réunions' }, videos: ['desk-break'] },
        { name: { en: 'Head to toe', fr: 'De la tête aux pieds' }, videos: ['full-body-stretch'] },
        { name: { en: 'Gentle sunrise', fr: 'Lever de soleil' }, videos: ['morning-yoga'] },
        { name: { en: 'End the week softly', fr: 'Finis la semaine en douceur' }, videos: ['evening-yoga'] },
      ],
      [
        { name: { en: 'A little further', fr: 'Un peu plus loin' }, videos: ['hip-mobility'] },
        { name: { en: 'Back in balance', fr: 'Le dos en équilibre' }, videos: ['desk-break', 'warm-up'] },
        { name: { en: 'Start the day long', fr: 'Grandis-toi dès le matin' }, videos: ['morning-yoga'] },
        { name: { en: 'Oil the joints', fr: 'Huile tes articulations' }, videos: ['warm-up', 'hip-mobility'] },
        { name: { en: 'Free from head to toe', fr: 'Libre de la tête aux pieds' }, videos: ['full-body-stretch'] },
      ],
    ],
    enrolledUserCount: 11_904,
    teaserVideo: 'hip-mobility',
  }),

  program({
    key: 'back-to-it',
    title: { en: 'Back to It', fr: 'On s’y remet' },
    description: {
      en: 'Life got in the way? It happens to everyone, coaches included. Two easy weeks to find the pleasure of moving again, with nothing to catch up on and nothing to prove.',
      fr: 'La vie a pris le dessus ? Ça arrive à tout le monde, même aux coachs. Deux semaines faciles pour retrouver le plaisir de bouger, sans rien à rattraper ni à prouver.',
    },
    picture: scene('peach', 'squat', 'sun-behind-small-cloud'),
    coaches: ['ines', 'nora'],
    sessionsDuration: { en: '15 to 25 min', fr: '15 à 25 min' },
    intensity: intensities.gentle,
    bodyZones: { en: 'Full body', fr: 'Corps entier' },
    macroObjectives: ['MACRO_OBJECTIVE_GET_FITTER', 'MACRO_OBJECTIVE_MOVE_BETTER', 'MACRO_OBJECTIVE_LOSE_WEIGHT'],
    requiredTools: ['BASE_TOOL_MAT', 'BASE_TOOL_CHAIR'],
    finisherText: {
      en: 'The hardest part is behind you: you started again. Choose your next program while the momentum is there.',
      fr: 'Le plus dur est derrière toi : tu as recommencé. Choisis ton prochain programme tant que l’élan est là.',
    },
    sessionsByWeek: [
      [
        {
          name: { en: 'Hello again, body', fr: 'Rebonjour, mon corps' },
          videos: ['warm-up', 'desk-break', 'hip-mobility'],
        },
        {
          name: { en: 'First repetitions', fr: 'Premières répétitions' },
          exerciseSets: [
            set('Legs', 'Jambes', { ...moves.squat, series: series(2, 8, 60) }),
            set('Arms', 'Bras', { ...moves.inclinePushUp, series: series(2, 6, 60) }),
            set('Glutes', 'Fessiers', { ...moves.bridge, series: series(2, 10, 45) }),
            set('Let go', 'Relâche', { ...moves.hipStretch, series: series(2, 5) }),
          ],
        },
        { name: { en: 'Easy like Sunday', fr: 'Tranquille comme un dimanche' }, videos: ['morning-yoga'] },
      ],
      [
        { name: { en: 'A little warmer', fr: 'Un peu plus chaud' }, videos: ['hiit-no-jumps'] },
        {
          name: { en: 'One more series', fr: 'Une série de plus' },
          exerciseSets: [
            set('Legs', 'Jambes', { ...moves.squat, series: series(3, 10, 60) }),
            set('Arms', 'Bras', { ...moves.inclinePushUp, series: series(3, 7, 60) }),
            set('Core', 'Sangle abdominale', { ...moves.plank, series: series(2, 4, 45) }),
            set('Let go', 'Relâche', { ...moves.hipStretch, series: series(2, 6) }),
          ],
        },
        { name: { en: 'You are back', fr: 'Te revoilà' }, videos: ['full-body-stretch'] },
      ],
    ],
    enrolledUserCount: 16_338,
    teaserVideo: 'warm-up',
    mealPlans: ['balanced-week', 'light-and-quick-week'],
  }),
];
