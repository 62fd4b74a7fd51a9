/*
 * Holds the content of the downloadable sheets: a title, a short description, a picture and the
 * pages themselves. Each item of `pages` is one page, with its complete HTML once in English and
 * once in French, so a change to one language has to be carried over to the other by hand.
 * Programs refer to a sheet by its key, as `file: 'shopping-guide'` does, and a key that changes
 * here must change there too. The line breaks inside the template literals are part of the
 * strings.
 */
import { picture, scene } from '../pictures';
import type { FileAsset } from '../types';

/**
 * Several numbers in the descriptions follow from the pages and are not computed, so edit them
 * together. The warm-up has eight moves of about 35 seconds, 280 seconds in all, which fits the
 * promised five minutes only without breaks. The stretching guide has three pages of four
 * stretches, hence twelve. The diary's progress page has four lines, one for today and three at
 * two-week steps, so it covers six weeks. French texts use the curly apostrophe, which can stand
 * in a single-quoted string where a straight one would end it.
 */
export const files: FileAsset[] = [
  {
    key: 'warm-up-sheet',
    title: { en: 'The warm-up on one page', fr: 'L’échauffement sur une page' },
    description: {
      en: '<p>Eight moves, five minutes. Print it and stick it next to your mat.</p>',
      fr: '<p>Huit mouvements, cinq minutes. Imprime la page et colle-la près de ton tapis.</p>',
    },
    picture: picture('honey', 'sun', 'page-facing-up'),
    pages: [
      {
        en: `<p><strong>Your five-minute warm-up</strong></p>
<p>Do each move for about 35 seconds, without a break. You should feel warm at the end, not tired.</p>
<ul><li>March on the spot and swing your arms</li><li>Roll your shoulders, forwards and backwards</li><li>Circle your hips, both ways</li><li>Step to the side and reach up</li><li>Swing one leg, then the other; hold on to a wall</li><li>Six slow squats</li><li>Lunge back and turn towards the front leg, in turn</li><li>Easy jumping jacks, or side steps</li></ul>
<p><em>Ready? Have a sip of water and off you go.</em></p>`,
        fr: `<p><strong>Ton échauffement de cinq minutes</strong></p>
<p>Fais chaque mouvement environ 35 secondes, sans pause. À la fin, tu dois avoir chaud, sans fatigue.</p>
<ul><li>Marche sur place en balançant les bras</li><li>Roule les épaules, vers l’avant puis vers l’arrière</li><li>Fais des cercles avec les hanches, dans les deux sens</li><li>Fais un pas de côté et tends les bras vers le haut</li><li>Balance une jambe, puis l’autre, en t’appuyant à un mur</li><li>Six squats lents</li><li>Fente arrière et rotation vers la jambe avant, en alternant</li><li>Jumping jacks tranquilles, ou pas chassés</li></ul>
<p><em>C’est bon ? Une gorgée d’eau et c’est parti.</em></p>`,
      },
    ],
  },
  {
    key: 'training-diary',
    title: { en: 'My training diary', fr: 'Mon carnet d’entraînement' },
    description: {
      en: '<p>A week on one page, your progress on the other. Print as many copies as you like.</p>',
      fr: '<p>Une semaine sur une page, tes progrès sur l’autre. Imprime autant d’exemplaires que tu veux.</p>',
    },
    picture: picture('sky', 'notebook', 'pencil'),
    promotionalLabel: { en: 'New edition', fr: 'Nouvelle édition' },
    pages: [
      {
        en: `<p><strong>My week from ____ to ____</strong></p>
<p>This week I would like to: ______________________________</p>
<ul><li>Monday: ______________________________</li><li>Tuesday: ______________________________</li><li>Wednesday: ______________________________</li><li>Thursday: ______________________________</li><li>Friday: ______________________________</li><li>Saturday: ______________________________</li><li>Sunday: ______________________________</li></ul>
<p>What I am proud of: ______________________________</p>
<p>My energy this week, from 1 to 10: ____</p>`,
        fr: `<p><strong>Ma semaine du ____ au ____</strong></p>
<p>Cette semaine, j’aimerais : ______________________________</p>
<ul><li>Lundi : ______________________________</li><li>Mardi : ______________________________</li><li>Mercredi : ______________________________</li><li>Jeudi : ______________________________</li><li>Vendredi : ______________________________</li><li>Samedi : ______________________________</li><li>Dimanche : ______________________________</li></ul>
<p>Ma fierté de la semaine : ______________________________</p>
<p>Mon énergie cette semaine, de 1 à 10 : ____</p>`,
      },
      {
        en: `<p><strong>My progress</strong></p>
<p>Fill in the first line today and the others every two weeks.</p>
<ul><li>Date ______ push-ups ____ squats in one minute ____ plank ____ s</li><li>Date ______ push-ups ____ squats in one minute ____ plank ____ s</li><li>Date ______ push-ups ____ squats in one minute ____ plank ____ s</li><li>Date ______ push-ups ____ squats in one minute ____ plank ____ s</li></ul>
<p><em>Compare yourself with one person only: you, on the first line.</em></p>`,
        fr: `<p><strong>Mes progrès</strong></p>
<p>Remplis la première ligne aujourd’hui et les autres toutes les deux semaines.</p>
<ul><li>Date ______ pompes ____ squats en une minute ____ gainage ____ s</li><li>Date ______ pompes ____ squats en une minute ____ gainage ____ s</li><li>Date ______ pompes ____ squats en une minute ____ gainage ____ s</li><li>Date ______ pompes ____ squats en une minute ____ gainage ____ s</li></ul>
<p><em>Compare-toi à une seule personne : toi, à la première ligne.</em></p>`,
      },
    ],
  },
  {
    key: 'stretching-guide',
    title: { en: 'The stretching guide', fr: 'Le guide des étirements' },
    description: {
      en: '<p>Twelve stretches by Jonas, our guest physiotherapist: for legs, for back and shoulders, and for the end of a long day at the desk.</p>',
      fr: '<p>Douze étirements de Jonas, notre kiné invité : pour les jambes, pour le dos et les épaules, et pour la fin d’une longue journée de bureau.</p>',
    },
    picture: scene('sage', 'stretch', 'herb'),
    pages: [
      {
        en: `<p><strong>1. Legs</strong></p>
<p>Hold each stretch for 30 seconds on each side and breathe slowly. It should pull a little, never hurt.</p>
<ul><li><strong>Calves</strong>: hands on the wall, back leg straight, heel on the floor.</li><li><strong>Front of the thigh</strong>: standing, heel towards your buttocks, knees together.</li><li><strong>Back of the thigh</strong>: heel on a low step, lean forward with a straight back.</li><li><strong>Hips</strong>: one knee on the floor, tuck your pelvis under, move forward.</li></ul>`,
        fr: `<p><strong>1. Les jambes</strong></p>
<p>Tiens chaque étirement 30 secondes de chaque côté en respirant lentement. Ça doit tirer un peu, jamais faire mal.</p>
<ul><li><strong>Mollets</strong> : mains au mur, jambe arrière tendue, talon au sol.</li><li><strong>Avant de la cuisse</strong> : debout, talon vers la fesse, genoux serrés.</li><li><strong>Arrière de la cuisse</strong> : talon sur une marche basse, penche-toi en gardant le dos droit.</li><li><strong>Hanches</strong> : un genou au sol, rentre le bassin, avance.</li></ul>`,
      },
      {
        en: `<p><strong>2. Back and shoulders</strong></p>
<ul><li><strong>Round and hollow</strong>: on hands and knees, round your back, then let it sink. Eight times.</li><li><strong>Long back</strong>: sit on your heels and walk your hands forward.</li><li><strong>Chest</strong>: forearm on a door frame, turn away slowly.</li><li><strong>Shoulder</strong>: bring one arm across your chest, shoulder low.</li></ul>`,
        fr: `<p><strong>2. Le dos et les épaules</strong></p>
<ul><li><strong>Rond et creux</strong> : à quatre pattes, arrondis le dos, puis laisse-le descendre. Huit fois.</li><li><strong>Dos long</strong> : assieds-toi sur tes talons et avance les mains loin devant.</li><li><strong>Poitrine</strong> : avant-bras contre l’encadrement d’une porte, tourne-toi lentement de l’autre côté.</li><li><strong>Épaule</strong> : ramène un bras devant la poitrine, épaule basse.</li></ul>`,
      },
      {
        en: `<p><strong>3. After a day at the desk</strong></p>
<ul><li><strong>Neck</strong>: tilt your ear towards your shoulder and let the other arm hang.</li><li><strong>Wrists</strong>: arm straight, palm forward, pull your fingers back gently.</li><li><strong>Twist</strong>: sitting, one hand on the back of the chair, look behind you.</li><li><strong>Hips</strong>: sitting, ankle on the other knee, lean forward.</li></ul>
<p><em>Stop and ask for advice if a stretch causes a sharp pain or tingling.</em></p>`,
        fr: `<p><strong>3. Après une journée de bureau</strong></p>
<ul><li><strong>Nuque</strong> : penche l’oreille vers l’épaule et laisse pendre l’autre bras.</li><li><strong>Poignets</strong> : bras tendu, paume vers l’avant, tire doucement les doigts vers toi.</li><li><strong>Torsion</strong> : sur ta chaise, une main sur le dossier, regarde derrière toi.</li><li><strong>Hanches</strong> : sur ta chaise, cheville sur le genou opposé, penche-toi vers l’avant.</li></ul>
<p><em>Arrête-toi et demande conseil si un étirement provoque une douleur vive ou des fourmillements.</em></p>`,
      },
    ],
  },
  {
    key: 'shopping-guide',
    title: { en: 'Shop well, eat well', fr: 'Bien acheter, bien manger' },
    description: {
      en: '<p>Elsa’s guide to a basket that keeps you going: what to have at home, how to build a plate and what labels really say.</p>',
      fr: '<p>Le guide d’Elsa pour un panier qui te donne de l’énergie : ce qu’il faut avoir chez toi, comment composer une assiette et ce que disent vraiment les étiquettes.</p>',
    },
    picture: picture('lagoon', 'shopping-cart', 'avocado'),
    pages: [
      {
        en: `<p><strong>Always at home</strong></p>
<p>With these, a good dinner is never more than twenty minutes away.</p>
<ul><li><strong>Cupboard</strong>: lentils, chickpeas, brown rice, wholegrain pasta, tinned tomatoes, tinned fish, oats, nuts</li><li><strong>Fridge</strong>: eggs, plain yoghurt, a piece of cheese, lemons, carrots</li><li><strong>Freezer</strong>: peas, spinach, berries, wholegrain bread in slices</li></ul>
<p><strong>A plate that works</strong></p>
<p>Half vegetables, a quarter protein, a quarter wholegrains or potatoes, and a spoonful of good oil.</p>`,
        fr: `<p><strong>Toujours à la maison</strong></p>
<p>Avec ça, un bon dîner n’est jamais à plus de vingt minutes.</p>
<ul><li><strong>Placard</strong> : lentilles, pois chiches, riz complet, pâtes complètes, tomates en conserve, poisson en conserve, flocons d’avoine, fruits à coque</li><li><strong>Frigo</strong> : œufs, yaourt nature, un morceau de fromage, citrons, carottes</li><li><strong>Congélateur</strong> : petits pois, épinards, fruits rouges, pain complet en tranches</li></ul>
<p><strong>Une assiette qui marche</strong></p>
<p>Une moitié de légumes, un quart de protéines, un quart de céréales complètes ou de pommes de terre, et une cuillerée de bonne huile.</p>`,
      },
      {
        en: `<p><strong>At the shop</strong></p>
<ul><li>Eat something before you go: an empty stomach buys too much.</li><li>Start with fruit and vegetables in season. They taste better and often cost less.</li><li>Read the list of ingredients: they are in order of weight, the first is what you buy most of.</li><li>Compare the values per 100 g, not per portion.</li><li>Keep room for something you simply love.</li></ul>`,
        fr: `<p><strong>Au magasin</strong></p>
<ul><li>Mange un peu avant d’y aller : un ventre vide achète trop.</li><li>Commence par les fruits et légumes de saison. Ils ont plus de goût et coûtent souvent moins cher.</li><li>Lis la liste des ingrédients : elle est dans l’ordre du poids, le premier est celui que tu achètes le plus.</li><li>Compare les valeurs pour 100 g, pas par portion.</li><li>Garde une place pour quelque chose que tu aimes, tout simplement.</li></ul>`,
      },
    ],
  },
];
