/*
 * Builds nine bilingual training programs when the module loads, each passed through `program` and
 * collected in one exported array. The sessions come from a callback handed to `progress`, so a
 * single template serves all the weeks of a program. A session either names videos or carries
 * exercise sets, and a set spreads an entry of the shared `moves` table into a new object and adds
 * its own series. Three callbacks read `week` to raise the numbers or swap a video; the other six
 * ignore it and return the same sessions every time.
 */
import { scene } from '../../pictures';
import type { Program } from '../../types';
import { intensities, program, progress, series, set } from './build';
import { moves } from './moves';

/**
 * Keep the texts in step with the first argument of `progress` and the number of sessions
 * returned: core-day-by-day promises twenty sessions, 4 weeks times 5 entries, and suitcase-gym
 * six, 2 times 3. The formulas grow linearly: with `week` at 2, jumping jacks get 15 + 5 * 2 = 25
 * and squats 10 + 2 * 2 = 14. In strong-back, a `week` below 3 picks pilates-essentials, and from
 * 3 on pilates-core. `series` stands after the spread so that it would win over a series added to
 * `moves`. The programs with zero enrolled users are those whose publication is 0, 7 or
 * 'NEXT_YEAR'.
 */
export const everydayPrograms: Program[] = [
  program({
    key: 'suitcase-gym',
    title: { en: 'The Suitcase Gym', fr: 'La salle de sport dans la valise' },
    description: {
      en: 'A hotel room, a tent, a grandmother’s living room: you need nothing but two square metres. Six sessions a fortnight keep you in shape until you are back home.',
      fr: 'Une chambre d’hôtel, une tente, le salon de ta grand-mère : il te faut deux mètres carrés, et rien d’autre. Six séances en deux semaines te gardent en forme jusqu’au retour.',
    },
    picture: scene('sky', 'lunge', 'luggage'),
    coaches: ['theo'],
    sessionsDuration: { en: '10 to 20 min', fr: '10 à 20 min' },
    intensity: intensities.moderate,
    bodyZones: { en: 'Full body', fr: 'Corps entier' },
    macroObjectives: ['MACRO_OBJECTIVE_GET_FITTER', 'MACRO_OBJECTIVE_TONE_UP', 'MACRO_OBJECTIVE_LOSE_WEIGHT'],
    requiredTools: [],
    finisherText: {
      en: 'Welcome home! Your suitcase may be heavier, you are not.',
      fr: 'Bon retour ! Ta valise est peut-être plus lourde, toi non.',
    },
    sessionsByWeek: progress(2, week => [
      {
        name: { en: 'Before breakfast', fr: 'Avant le petit-déjeuner' },
        exerciseSets: [
          set('Wake up', 'Réveil', { ...moves.jumpingJack, series: series(2, 15 + 5 * week, 30) }),
          set('Legs', 'Jambes', { ...moves.squat, series: series(3, 10 + 2 * week, 40) }),
          set('Balance', 'Équilibre', { ...moves.reverseLunge, series: series(3, 6 + 2 * week, 40) }),
        ],
      },
      { name: { en: 'Quiet, the neighbours sleep', fr: 'Chut, les voisins dorment' }, videos: ['hiit-no-jumps'] },
      { name: { en: 'Fast and out to the beach', fr: 'Vite fait, puis à la plage' }, videos: ['hiit-express'] },
    ]),
    enrolledUserCount: 13_270,
    teaserVideo: 'hiit-no-jumps',
    label: { en: 'No equipment', fr: 'Sans matériel' },
  }),

  program({
    key: 'strong-back',
    title: {
      en: 'A Strong Back for Long Days at the Desk',
      fr: 'Un dos solide pour les longues journées au bureau',
    },
    description: {
      en: 'Your chair is not going to change, your back can. Jonas loosens what is stiff, Clara strengthens what is asleep, and after four weeks you get up in the evening without a sigh.',
      fr: 'Ta chaise ne changera pas, ton dos, si. Jonas délie ce qui est raide, Clara réveille ce qui dort, et au bout de quatre semaines, tu te lèves le soir sans soupirer.',
    },
    picture: scene('slate', 'stretch', 'laptop'),
    coaches: ['jonas', 'clara'],
    sessionsDuration: { en: '5 to 20 min', fr: '5 à 20 min' },
    intensity: intensities.gentle,
    bodyZones: { en: 'Back, core, hips', fr: 'Dos, sangle abdominale, hanches' },
    macroObjectives: ['MACRO_OBJECTIVE_MOVE_BETTER', 'MACRO_OBJECTIVE_TONE_UP', 'MACRO_OBJECTIVE_BUILD_MUSCLE'],
    requiredTools: ['BASE_TOOL_CHAIR', 'BASE_TOOL_MAT'],
    finisherText: {
      en: 'Sit down, and notice how you sit. Keep one of the three sessions each week, and it will stay that way.',
      fr: 'Assieds-toi, et remarque comment tu t’assieds. Garde une des trois séances par semaine, et ça durera.',
    },
    sessionsByWeek: progress(4, week => [
      { name: { en: 'Undo the desk', fr: 'Efface le bureau' }, videos: ['desk-break', 'hip-mobility'] },
      {
        name: { en: 'Support from within', fr: 'Le soutien vient de l’intérieur' },
        videos: [week < 3 ? 'pilates-essentials' : 'pilates-core'],
      },
      { name: { en: 'Grow by a centimetre', fr: 'Gagne un centimètre' }, videos: ['full-body-stretch'] },
    ]),
    enrolledUserCount: 19_455,
    teaserVideo: 'desk-break',
    label: { en: 'By a physiotherapist', fr: 'Par un kiné' },
    file: 'stretching-guide',
  }),

  program({
    key: 'sleep-better',
    title: { en: 'Sleep Better in Fourteen Days', fr: 'Mieux dormir en quatorze jours' },
    description: {
      en: 'The lights go down, your heartbeat too. Four calm evenings a week, always at the same hour, teach your body that the day is over.',
      fr: 'La lumière baisse, ton rythme cardiaque aussi. Quatre soirées calmes par semaine, toujours à la même heure, apprennent à ton corps que la journée est finie.',
    },
    picture: scene('lilac', 'lotus', 'crescent-moon', 'sparkles'),
    coaches: ['nora'],
    sessionsDuration: { en: '15 to 20 min', fr: '15 à 20 min' },
    intensity: intensities.gentle,
    bodyZones: { en: 'Full body', fr: 'Corps entier' },
    macroObjectives: ['MACRO_OBJECTIVE_RELAX'],
    requiredTools: ['BASE_TOOL_MAT', 'BASE_TOOL_CUSHION'],
    finisherText: {
      en: 'Fourteen days, one new ritual. Good night, and see you tomorrow.',
      fr: 'Quatorze jours, un nouveau rituel. Bonne nuit, et à demain.',
    },
    sessionsByWeek: progress(2, () => [
      { name: { en: 'Let go of the day', fr: 'Lâche ta journée' }, videos: ['evening-yoga'] },
      { name: { en: 'Long and heavy', fr: 'Tout en longueur' }, videos: ['full-body-stretch'] },
      { name: { en: 'Hips hold memories', fr: 'Les hanches ont de la mémoire' }, videos: ['hip-mobility'] },
      { name: { en: 'Nothing left to do', fr: 'Plus rien à faire' }, videos: ['evening-yoga'] },
    ]),
    enrolledUserCount: 24_106,
    teaserVideo: 'evening-yoga',
    publication: -5,
  }),

  program({
    key: 'core-day-by-day',
    title: { en: 'Core, Day by Day', fr: 'Gainage, jour après jour' },
    description: {
      en: 'Ten minutes, five times a week. A new week opens every seven days, so that nobody runs ahead and the whole community moves on together.',
      fr: 'Dix minutes, cinq fois par semaine. Une nouvelle semaine s’ouvre tous les sept jours : personne ne prend d’avance, et toute la communauté progresse ensemble.',
    },
    picture: scene('rose', 'plank', 'stopwatch'),
    coaches: ['clara', 'theo'],
    sessionsDuration: { en: '10 to 15 min', fr: '10 à 15 min' },
    intensity: intensities.intense,
    bodyZones: { en: 'Core', fr: 'Sangle abdominale' },
    macroObjectives: ['MACRO_OBJECTIVE_TONE_UP', 'MACRO_OBJECTIVE_BUILD_MUSCLE'],
    requiredTools: ['BASE_TOOL_MAT'],
    finisherText: {
      en: 'Twenty sessions, and a centre that holds. Laugh out loud: you feel it, don’t you?',
      fr: 'Vingt séances, et un centre qui tient. Ris un bon coup : tu le sens, non ?',
    },
    sessionsByWeek: progress(4, week => [
      {
        name: { en: 'Hold', fr: 'Tiens bon' },
        exerciseSets: [
          set('Plank', 'Gainage', { ...moves.plank, series: series(3, 4 + week, 30) }),
          set('Climb', 'Grimpe', { ...moves.mountainClimber, series: series(3, 8 + 2 * week, 30) }),
        ],
      },
      { name: { en: 'Ten minutes, no excuses', fr: 'Dix minutes, zéro excuse' }, videos: ['ten-minute-core'] },
      {
        name: { en: 'The other side', fr: 'L’autre côté' },
        exerciseSets: [
          set('Bridge', 'Pont', { ...moves.bridge, series: series(3, 10 + 2 * week, 30) }),
          set('One leg', 'Une jambe', { ...moves.singleLegBridge, series: series(2, 5 + week, 30) }),
        ],
      },
      { name: { en: 'Deeper', fr: 'Plus profond' }, videos: ['pilates-core'] },
      { name: { en: 'All of it', fr: 'Tout ensemble' }, videos: ['ten-minute-core'] },
    ]),
    enrolledUserCount: 8_214,
    teaserVideo: 'ten-minute-core',
    publication: -10,
    isPublishedWeekly: true,
  }),

  program({
    key: 'jump',
    title: { en: 'Jump!', fr: 'Saute !' },
    description: {
      en: 'A rope, a playground rhythm and the best cardio per minute there is. Samir starts with single jumps and ends with crossed arms.',
      fr: 'Une corde, un rythme de cour de récré et le meilleur cardio à la minute. Samir commence par des sauts simples et finit les bras croisés.',
    },
    picture: scene('honey', 'skipping-rope'),
    coaches: ['samir'],
    sessionsDuration: { en: '10 to 20 min', fr: '10 à 20 min' },
    intensity: intensities.veryIntense,
    bodyZones: { en: 'Calves, shoulders, heart', fr: 'Mollets, épaules, cœur' },
    macroObjectives: ['MACRO_OBJECTIVE_GET_FITTER', 'MACRO_OBJECTIVE_LOSE_WEIGHT'],
    requiredTools: ['REQUIRED_TOOL_SKIPPING_ROPE'],
    finisherText: {
      en: 'You fly now. Land softly.',
      fr: 'Tu voles, maintenant. Atterris en douceur.',
    },
    sessionsByWeek: progress(2, () => [
      { name: { en: 'Find the rhythm', fr: 'Trouve le rythme' }, videos: ['skipping-rope-intervals'] },
      { name: { en: 'Fast feet', fr: 'Pieds rapides' }, videos: ['warm-up', 'hiit-express'] },
      { name: { en: 'Without a mistake', fr: 'Sans une faute' }, videos: ['skipping-rope-intervals'] },
    ]),
    enrolledUserCount: 6_480,
    teaserVideo: 'skipping-rope-intervals',
  }),

  program({
    key: 'band-club',
    title: { en: 'One Band Is Enough', fr: 'Un élastique suffit' },
    description: {
      en: 'It weighs fifty grams and fits into any pocket. Clara shows you how one elastic band replaces half a gym, for glutes, back and shoulders.',
      fr: 'Il pèse cinquante grammes et tient dans une poche. Clara te montre comment un simple élastique remplace la moitié d’une salle de sport, pour les fessiers, le dos et les épaules.',
    },
    picture: scene('peach', 'bridge', 'peach'),
    coaches: ['clara'],
    sessionsDuration: { en: '15 to 20 min', fr: '15 à 20 min' },
    intensity: intensities.moderate,
    bodyZones: { en: 'Glutes, back, shoulders', fr: 'Fessiers, dos, épaules' },
    macroObjectives: ['MACRO_OBJECTIVE_TONE_UP'],
    requiredTools: ['REQUIRED_TOOL_RESISTANCE_BAND', 'BASE_TOOL_MAT'],
    finisherText: {
      en: 'The band is the same as three weeks ago. You are the one who became stronger.',
      fr: 'L’élastique est le même qu’il y a trois semaines. C’est toi qui as pris de la force.',
    },
    sessionsByWeek: progress(3, () => [
      { name: { en: 'Glutes first', fr: 'Les fessiers d’abord' }, videos: ['band-glutes'] },
      { name: { en: 'A centre that holds', fr: 'Un centre qui tient' }, videos: ['pilates-core'] },
      { name: { en: 'One more time, with feeling', fr: 'Encore une fois, avec le cœur' }, videos: ['band-glutes'] },
    ]),
    enrolledUserCount: 10_932,
    teaserVideo: 'band-glutes',
  }),

  program({
    key: 'evening-express',
    title: { en: 'The Evening Express', fr: 'L’express du soir' },
    description: {
      en: 'Off the train, into your trainers, and done before dinner. Three short sessions a week for those who thought that they had no time.',
      fr: 'Tu descends du train, tu mets tes baskets, et c’est fini avant le dîner. Trois séances courtes par semaine pour qui croyait ne pas avoir le temps.',
    },
    picture: scene('lagoon', 'mountain-climber', 'locomotive'),
    coaches: ['theo', 'ines'],
    sessionsDuration: { en: '10 to 15 min', fr: '10 à 15 min' },
    intensity: intensities.intense,
    bodyZones: { en: 'Full body', fr: 'Corps entier' },
    macroObjectives: ['MACRO_OBJECTIVE_GET_FITTER', 'MACRO_OBJECTIVE_LOSE_WEIGHT'],
    requiredTools: ['BASE_TOOL_MAT'],
    finisherText: {
      en: 'Last stop! You trained more in three weeks than many do in three months.',
      fr: 'Terminus ! Tu t’es plus entraîné en trois semaines que beaucoup en trois mois.',
    },
    sessionsByWeek: progress(3, () => [
      { name: { en: 'Departure', fr: 'Départ' }, videos: ['hiit-express'] },
      { name: { en: 'Next stop: abs', fr: 'Prochain arrêt : les abdos' }, videos: ['ten-minute-core'] },
      { name: { en: 'Full steam', fr: 'À toute vapeur' }, videos: ['hiit-express'] },
    ]),
    enrolledUserCount: 0,
    teaserVideo: 'hiit-express',
    publication: 0,
  }),

  program({
    key: 'first-five-kilometres',
    title: {
      en: 'From the Sofa to Your First Five Kilometres',
      fr: 'Du canapé à tes cinq premiers kilomètres',
    },
    description: {
      en: 'Walk, jog, walk: Samir and Mina add a few minutes each week. The strength sessions at home make sure that your knees come along.',
      fr: 'Marche, trottine, marche : Samir et Mina ajoutent quelques minutes chaque semaine. Le renforcement à la maison s’assure que tes genoux suivent.',
    },
    picture: scene('sage', 'running', 'couch-and-lamp'),
    coaches: ['samir', 'mina'],
    sessionsDuration: { en: '20 to 30 min', fr: '20 à 30 min' },
    intensity: intensities.moderate,
    bodyZones: { en: 'Legs and heart', fr: 'Jambes et cœur' },
    macroObjectives: ['MACRO_OBJECTIVE_GET_FITTER', 'MACRO_OBJECTIVE_LOSE_WEIGHT'],
    requiredTools: ['BASE_TOOL_MAT'],
    finisherText: {
      en: 'Five kilometres. Remember week one? That sofa will miss you.',
      fr: 'Cinq kilomètres. Tu te souviens de la première semaine ? Tu vas manquer à ce canapé.',
    },
    sessionsByWeek: progress(6, () => [
      { name: { en: 'Legs that carry you', fr: 'Des jambes qui te portent' }, videos: ['runner-strength'] },
      { name: { en: 'Loosen the stride', fr: 'Délie ta foulée' }, videos: ['hip-mobility', 'full-body-stretch'] },
    ]),
    enrolledUserCount: 0,
    teaserVideo: 'runner-strength',
    publication: 7,
  }),

  program({
    key: 'new-year',
    title: { en: 'New Year, New Energy', fr: 'Nouvelle année, nouvelle énergie' },
    description: {
      en: 'No resolutions, just a good start. Three weeks with all our coaches, a little of everything, and nobody counts what you ate in December.',
      fr: 'Pas de résolutions, juste un bon départ. Trois semaines avec tous nos coachs, un peu de tout, et personne ne compte ce que tu as mangé en décembre.',
    },
    picture: scene('lilac', 'jumping-jack', 'party-popper', 'sparkles'),
    coaches: ['ines', 'theo', 'nora', 'clara'],
    sessionsDuration: { en: '15 to 25 min', fr: '15 à 25 min' },
    intensity: intensities.moderate,
    bodyZones: { en: 'Full body', fr: 'Corps entier' },
    macroObjectives: ['MACRO_OBJECTIVE_GET_FITTER', 'MACRO_OBJECTIVE_MOVE_BETTER'],
    requiredTools: ['BASE_TOOL_MAT'],
    finisherText: {
      en: 'The year is young, and you are already three weeks ahead.',
      fr: 'L’année est jeune, et tu as déjà trois semaines d’avance.',
    },
    sessionsByWeek: progress(3, () => [
      { name: { en: 'Shake off December', fr: 'Secoue décembre' }, videos: ['hiit-no-jumps'] },
      { name: { en: 'Breathe in January', fr: 'Respire janvier' }, videos: ['morning-yoga'] },
      { name: { en: 'Stand tall', fr: 'La tête haute' }, videos: ['pilates-essentials'] },
    ]),
    enrolledUserCount: 0,
    teaserVideo: 'warm-up',
    publication: 'NEXT_YEAR',
  }),
];
