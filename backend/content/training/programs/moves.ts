import type { Exercise } from '../../types';

/** The exercises as the programs teach them; each program adds its series. */
export const moves = {
  squat: {
    name: { en: 'Squat', fr: 'Squat' },
    video: 'squat',
    tempo: { en: '3 seconds down, 1 second up', fr: '3 secondes pour descendre, 1 pour remonter' },
    instructions: {
      en: 'Sit back as if onto a low stool. Your heels stay heavy, your knees follow your toes.',
      fr: 'Assieds-toi comme sur un tabouret bas. Tes talons restent ancrés, tes genoux suivent tes orteils.',
    },
  },
  gobletSquat: {
    name: { en: 'Goblet squat', fr: 'Goblet squat' },
    video: 'squat',
    tempo: { en: '3 seconds down, 1 second up', fr: '3 secondes pour descendre, 1 pour remonter' },
    instructions: {
      en: 'Hold one weight upright against your chest. Keep your elbows in and your chest proud all the way down.',
      fr: 'Tiens un poids à la verticale contre ta poitrine. Garde les coudes serrés et le buste fier jusqu’en bas.',
    },
  },
  sumoSquat: {
    name: { en: 'Sumo squat', fr: 'Squat sumo' },
    video: 'sumo-squat',
    instructions: {
      en: 'Take a wide stance, toes turned out. Push your knees outwards as you go down.',
      fr: 'Écarte largement les pieds, pointes vers l’extérieur. Pousse les genoux vers l’extérieur en descendant.',
    },
  },
  reverseLunge: {
    name: { en: 'Reverse lunge', fr: 'Fente arrière' },
    video: 'reverse-lunge',
    instructions: {
      en: 'Step back softly and lower your back knee towards the floor. Do all repetitions on one leg, then on the other.',
      fr: 'Recule en douceur et descends le genou arrière vers le sol. Fais toutes les répétitions d’une jambe, puis de l’autre.',
    },
  },
  splitSquat: {
    name: { en: 'Split squat', fr: 'Squat fendu' },
    video: 'split-squat',
    tempo: {
      en: '2 seconds down, 1 second hold, 1 second up',
      fr: '2 secondes pour descendre, 1 en bas, 1 pour remonter',
    },
    instructions: {
      en: 'Your feet stay where they are: only your hips travel, straight down and up. Same number on each side.',
      fr: 'Tes pieds ne bougent pas : seul ton bassin descend et remonte, bien droit. Autant de chaque côté.',
    },
  },
  pushUp: {
    name: { en: 'Push-up', fr: 'Pompe' },
    video: 'push-up',
    tempo: { en: '2 seconds down, 1 second up', fr: '2 secondes pour descendre, 1 pour remonter' },
    instructions: {
      en: 'One straight line from head to heels. Put your knees down as soon as your lower back sags.',
      fr: 'Une seule ligne de la tête aux talons. Pose les genoux dès que le bas de ton dos se creuse.',
    },
  },
  inclinePushUp: {
    name: { en: 'Push-up on a chair', fr: 'Pompe sur une chaise' },
    video: 'incline-push-up',
    instructions: {
      en: 'Wedge the chair against a wall. Bring your chest to the edge of the seat, elbows at 45 degrees.',
      fr: 'Cale la chaise contre un mur. Amène ta poitrine au bord de l’assise, coudes à 45 degrés.',
    },
  },
  plankRow: {
    name: { en: 'Plank row', fr: 'Tirage en gainage' },
    video: 'plank-row',
    instructions: {
      en: 'Feet wide, hips still. Pull the dumbbell towards your hip, put it down without a sound, change sides.',
      fr: 'Pieds écartés, bassin immobile. Tire l’haltère vers la hanche, repose-le sans bruit, change de côté.',
    },
  },
  plank: {
    name: { en: 'Plank', fr: 'Gainage' },
    video: 'plank',
    instructions: {
      en: 'One repetition is one slow breath. Push the floor away and squeeze your glutes.',
      fr: 'Une répétition, c’est une respiration lente. Repousse le sol et serre les fessiers.',
    },
  },
  mountainClimber: {
    name: { en: 'Mountain climber', fr: 'Mountain climber' },
    video: 'mountain-climber',
    instructions: {
      en: 'Shoulders above your hands, knees to your chest in turn. Count each right knee.',
      fr: 'Épaules au-dessus des mains, les genoux montent tour à tour. Compte chaque genou droit.',
    },
  },
  bridge: {
    name: { en: 'Glute bridge', fr: 'Pont fessier' },
    video: 'glute-bridge',
    tempo: {
      en: '1 second up, 2 seconds hold, 2 seconds down',
      fr: '1 seconde pour monter, 2 en haut, 2 pour descendre',
    },
    instructions: {
      en: 'Push through your heels and stop when your thighs and chest are in line. Your lower back does not work.',
      fr: 'Pousse dans les talons et arrête-toi quand cuisses et buste sont alignés. Ce n’est pas ton dos qui travaille.',
    },
  },
  singleLegBridge: {
    name: { en: 'Single-leg bridge', fr: 'Pont fessier sur une jambe' },
    video: 'single-leg-bridge',
    instructions: {
      en: 'Keep both hips at the same height. Finish one side before you change.',
      fr: 'Garde les deux hanches à la même hauteur. Termine un côté avant de changer.',
    },
  },
  jumpingJack: {
    name: { en: 'Jumping jack', fr: 'Jumping jack' },
    video: 'jumping-jack',
    instructions: {
      en: 'Land softly on the balls of your feet. Step to the side instead of jumping if you prefer.',
      fr: 'Atterris en douceur sur l’avant du pied. Si tu préfères, fais un pas de côté au lieu de sauter.',
    },
  },
  jabCross: {
    name: { en: 'Jab and cross', fr: 'Direct avant, direct arrière' },
    video: 'jab-cross',
    instructions: {
      en: 'Turn your back foot with the cross and bring each fist straight back to your cheek.',
      fr: 'Pivote le pied arrière avec le second direct et ramène chaque poing à la joue.',
    },
  },
  hipStretch: {
    name: { en: 'Hip flexor stretch', fr: 'Étirement des hanches' },
    video: 'hip-stretch',
    instructions: {
      en: 'One repetition is one slow breath. Tuck your pelvis under before you lean forward.',
      fr: 'Une répétition, c’est une respiration lente. Rentre le bassin avant de te pencher vers l’avant.',
    },
  },
} satisfies Record<string, Exercise>;
