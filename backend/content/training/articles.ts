/*
 * Holds the advice articles of the training section and the lists that group them. An article has
 * its full text in both languages as HTML, along with a picture built by one of two helpers. Lists
 * contain only the keys of articles, so one text can appear in several lists without being copied.
 * Both arrays are built when the module loads, and nothing here resolves the keys, so the two have
 * to be kept consistent by hand.
 */
import { picture, scene } from '../pictures';
import type { Article, ArticleList } from '../types';

/**
 * Bodies use a few simple tags: paragraphs, bullet lists, strong and em. The line breaks inside
 * the template strings become part of the text, but between blocks HTML doesn't display them. Both
 * languages have the same blocks in the same order, so change them together; the French speaks to
 * the reader as "tu". In scene the second argument is the movement and icons come after it,
 * whereas in picture icons follow the gradient directly: scene('honey', 'jumping-jack', 'sun')
 * gives the colours of honey, that movement and the single icon 'sun'. Gradient names are checked
 * by the compiler, icon names are plain strings.
 */
export const articles: Article[] = [
  {
    key: 'start-small',
    title: { en: 'Start small, stay for long', fr: 'Commence petit, continue longtemps' },
    subtitle: { en: 'How a habit really begins', fr: 'Comment naît vraiment une habitude' },
    picture: picture('sage', 'seedling', 'footprints'),
    body: {
      en: `<p>The best program is the one you still follow in three months. That is why we would rather see you train for ten minutes today than plan two hours for Monday.</p>
<p><strong>Choose a fixed moment.</strong> After the first coffee, before the shower, as soon as you come home: tie your session to something you already do every day.</p>
<p><strong>Make it easy to begin.</strong> Put your shoes by the door and your mat where you can see it. On tired days, promise yourself only the warm-up. More often than not, you will carry on.</p>
<p>And if you miss a session? Nothing is lost. Just don’t try to make up for it: simply pick up with the next one.</p>`,
      fr: `<p>Le meilleur programme, c’est celui que tu suis encore dans trois mois. On préfère donc te voir bouger dix minutes aujourd’hui plutôt que prévoir deux heures pour lundi.</p>
<p><strong>Choisis un moment fixe.</strong> Après le premier café, avant la douche, dès que tu rentres : accroche ta séance à quelque chose que tu fais déjà tous les jours.</p>
<p><strong>Facilite-toi le départ.</strong> Pose tes chaussures près de la porte et ton tapis bien en vue. Les jours de fatigue, promets-toi seulement l’échauffement. Le plus souvent, tu continueras.</p>
<p>Et si tu manques une séance ? Rien n’est perdu. N’essaie pas de la rattraper : reprends simplement avec la suivante.</p>`,
    },
  },
  {
    key: 'why-warm-up',
    title: { en: 'Five minutes that change your session', fr: 'Cinq minutes qui changent ta séance' },
    subtitle: { en: 'What a warm-up does for you', fr: 'Ce que l’échauffement fait pour toi' },
    picture: scene('honey', 'jumping-jack', 'sun'),
    body: {
      en: `<p>Cold muscles are stiff and slow. A few minutes of easy movement raise your temperature, speed up your heart gently and make the first series feel far less heavy.</p>
<p>A good warm-up has three steps:</p>
<ul><li><strong>Move</strong>: march, step or skip until you breathe a little faster.</li><li><strong>Loosen</strong>: circle your shoulders, hips and ankles.</li><li><strong>Rehearse</strong>: do the first exercise slowly, without weights.</li></ul>
<p>Keep the long, still stretches for the end. Before training, stretches that move prepare you better.</p>`,
      fr: `<p>Des muscles froids sont raides et lents. Quelques minutes de mouvement facile font monter ta température, accélèrent doucement ton cœur et rendent la première série bien moins lourde.</p>
<p>Un bon échauffement tient en trois étapes :</p>
<ul><li><strong>Bouge</strong> : marche sur place, fais des pas chassés ou sautille jusqu’à respirer un peu plus vite.</li><li><strong>Délie</strong> : fais des cercles avec les épaules, les hanches et les chevilles.</li><li><strong>Répète</strong> : fais le premier exercice lentement, sans poids.</li></ul>
<p>Garde les longs étirements immobiles pour la fin. Avant l’effort, mieux vaut s’étirer en mouvement.</p>`,
    },
  },
  {
    key: 'choose-your-weights',
    title: { en: 'How heavy should your weights be?', fr: 'Quel poids choisir ?' },
    subtitle: { en: 'Let the last repetitions decide', fr: 'Laisse les dernières répétitions décider' },
    picture: scene('slate', 'overhead-press', 'balance-scale'),
    body: {
      en: `<p>There is no table for this, only a simple test: <em>the last two repetitions should be hard, and still look like the first.</em></p>
<p>You could do five more? Take a heavier weight next time. You hold your breath, swing or cut the movement short? Go lighter. Nobody is watching the number.</p>
<p>Most people need more for legs than for arms, so two pairs of dumbbells go a long way. Only have one? Slow down on the way down: three seconds make a light weight surprisingly serious.</p>
<p>Write down what you used. When every series feels comfortable two sessions in a row, it is time for the next step.</p>`,
      fr: `<p>Aucun tableau ne te le dira, mais un test simple, oui : <em>les deux dernières répétitions doivent être difficiles, et ressembler encore à la première.</em></p>
<p>Tu pourrais en faire cinq de plus ? Prends plus lourd la prochaine fois. Tu bloques ta respiration, tu prends de l’élan ou tu raccourcis le geste ? Allège. Personne ne regarde le chiffre.</p>
<p>On a souvent besoin de plus lourd pour les jambes que pour les bras : avec deux paires d’haltères, tu iras loin. Tu n’en as qu’une ? Ralentis la descente : trois secondes rendent un poids léger étonnamment sérieux.</p>
<p>Note ce que tu as pris. Quand toutes les séries te semblent confortables deux séances de suite, passe au cran suivant.</p>`,
    },
  },
  {
    key: 'rest-days',
    title: { en: 'Rest days make you stronger', fr: 'Les jours de repos te renforcent' },
    subtitle: { en: 'Progress happens between sessions', fr: 'On progresse entre les séances' },
    picture: picture('lilac', 'person-in-bed-medium-light', 'battery'),
    body: {
      en: `<p>Training gives your body a reason to change. The change itself comes afterwards, while you eat, sleep and do nothing special.</p>
<p>After a demanding session, give the same muscles about two days before you push them hard again. You can train your legs on Monday and your arms on Tuesday.</p>
<p>Rest doesn’t have to mean the sofa. A walk, an easy bike ride or a few stretches keep you moving without tiring you out.</p>
<p>Heavy legs for days, poor sleep, no desire to train? Those are signs to take it easier for a week. You won’t lose your progress.</p>`,
      fr: `<p>L’entraînement donne à ton corps une raison de changer. Le changement, lui, vient après, pendant que tu manges, que tu dors et que tu ne fais rien de spécial.</p>
<p>Après une séance exigeante, laisse environ deux jours aux mêmes muscles avant de les pousser à nouveau. Tu peux travailler les jambes le lundi et les bras le mardi.</p>
<p>Se reposer ne veut pas forcément dire rester sur le canapé. Une marche, un tour à vélo tranquille ou quelques étirements te gardent en mouvement sans te fatiguer.</p>
<p>Les jambes lourdes depuis des jours, un mauvais sommeil, plus envie de t’entraîner ? C’est le moment de lever le pied une semaine. Tu ne perdras pas tes progrès.</p>`,
    },
  },
  {
    key: 'sore-muscles',
    title: { en: 'Sore the day after? Read this', fr: 'Des courbatures ? Lis ça' },
    subtitle: { en: 'What helps, and what to watch for', fr: 'Ce qui aide, et ce qui doit t’alerter' },
    picture: scene('rose', 'hip-stretch', 'adhesive-bandage'),
    body: {
      en: `<p>You sat down with a groan this morning? Welcome to the club. Soreness appears when muscles do something new, is usually strongest after one to three days and then goes away by itself.</p>
<p>What feels good: an easy walk, warmth, gentle movement and a good night. Training other muscles is fine too.</p>
<p>Soreness is not a mark for your session. As you get used to an exercise it fades, and you still get stronger.</p>
<p><strong>Take it seriously</strong> when a pain is sharp, sits in a joint, comes with swelling or is still there after a week. Then stop and ask a doctor or a physiotherapist.</p>`,
      fr: `<p>Tu as grimacé en t’asseyant ce matin ? Bienvenue au club. Les courbatures apparaissent quand les muscles découvrent quelque chose. Elles sont en général plus fortes au bout d’un à trois jours, puis elles partent toutes seules.</p>
<p>Ce qui fait du bien : une marche tranquille, de la chaleur, des mouvements doux et une bonne nuit. Tu peux aussi entraîner d’autres muscles.</p>
<p>Les courbatures ne sont pas une note pour ta séance. Elles s’estompent quand tu t’habitues à un exercice, et tu continues à progresser.</p>
<p><strong>Prends une douleur au sérieux</strong> si elle est vive, touche une articulation, s’accompagne d’un gonflement ou dure plus d’une semaine. Arrête-toi alors et demande l’avis d’un médecin ou d’un kinésithérapeute.</p>`,
    },
  },
  {
    key: 'sleep',
    title: { en: 'Sleep: your quietest coach', fr: 'Le sommeil, ton coach le plus discret' },
    subtitle: { en: 'Small changes for better nights', fr: 'De petits gestes pour de meilleures nuits' },
    picture: picture('slate', 'crescent-moon', 'zzz'),
    body: {
      en: `<p>Most adults need seven to nine hours. On short nights everything feels heavier: the weights, the stairs and the decision to train at all.</p>
<ul><li>Get up at about the same time every day, weekends included.</li><li>Look for daylight in the morning and dim the lights in the evening.</li><li>Have your last coffee in the early afternoon.</li><li>Finish very intense sessions at least an hour or two before bed.</li></ul>
<p>If your head is still busy, try ten minutes of evening yoga or simply breathe out longer than you breathe in. It doesn’t have to work at once: resting quietly already does you good.</p>`,
      fr: `<p>La plupart des adultes ont besoin de sept à neuf heures. Après une nuit courte, tout pèse plus lourd : les haltères, les escaliers et même l’idée de t’entraîner.</p>
<ul><li>Lève-toi à peu près à la même heure tous les jours, week-end compris.</li><li>Cherche la lumière du jour le matin et baisse les lampes le soir.</li><li>Prends ton dernier café en début d’après-midi.</li><li>Termine les séances très intenses au moins une heure ou deux avant de te coucher.</li></ul>
<p>Si ta tête tourne encore à plein régime, essaie dix minutes de yoga du soir, ou expire simplement plus longtemps que tu n’inspires. Pas besoin que ça marche tout de suite : te reposer au calme te fait déjà du bien.</p>`,
    },
  },
  {
    key: 'drink-enough',
    title: { en: 'How much should you drink?', fr: 'Combien faut-il boire ?' },
    subtitle: { en: 'Water before, during and after training', fr: 'L’eau avant, pendant et après l’effort' },
    picture: picture('sky', 'droplet', 'lemon'),
    body: {
      en: `<p>Good news: your thirst knows its job. Drink regularly through the day and have a glass of water in the hour before you train.</p>
<p>For a session of less than an hour, water is all you need. Take a few sips whenever you feel like it, and more when it is hot.</p>
<p>Long efforts with a lot of sweat are different: then a snack and something salty help you to recover.</p>
<p>An easy sign is the colour of your urine. Pale yellow is fine. Dark yellow means: time for a glass.</p>`,
      fr: `<p>Bonne nouvelle : ta soif connaît son métier. Bois régulièrement dans la journée et prends un verre d’eau dans l’heure qui précède ta séance.</p>
<p>Pour une séance de moins d’une heure, l’eau suffit. Prends quelques gorgées quand tu en as envie, et davantage quand il fait chaud.</p>
<p>Pour les longs efforts où tu transpires beaucoup, c’est différent : une collation et quelque chose de salé t’aident à récupérer.</p>
<p>Un repère facile : la couleur de tes urines. Jaune pâle, tout va bien. Jaune foncé, c’est l’heure d’un verre d’eau.</p>`,
    },
  },
  {
    key: 'breathe',
    title: { en: 'Breathe through the effort', fr: 'Respire pendant l’effort' },
    subtitle: { en: 'When to breathe in, when to breathe out', fr: 'Quand inspirer, quand souffler' },
    picture: scene('lagoon', 'lotus', 'wind-face'),
    body: {
      en: `<p>Many of us hold our breath when it gets hard. It makes the effort feel harder and can make you dizzy.</p>
<p><strong>With weights</strong>, breathe out on the difficult part: when you stand up from the squat, when you push the floor away. Breathe in on the way back.</p>
<p><strong>When you run or do cardio</strong>, find a rhythm that suits you. If you can still speak in short sentences, the pace is right for a long effort.</p>
<p><strong>To calm down</strong>, breathe in through your nose while you count to four and out while you count to six. Five rounds are enough to feel the difference.</p>`,
      fr: `<p>On est nombreux à bloquer notre respiration quand ça devient dur. L’effort paraît alors plus difficile, et la tête peut tourner.</p>
<p><strong>Avec des poids</strong>, souffle sur la partie difficile : quand tu remontes du squat, quand tu repousses le sol. Inspire au retour.</p>
<p><strong>En courant ou en cardio</strong>, trouve un rythme qui te convient. Si tu peux encore parler par phrases courtes, l’allure est bonne pour un effort long.</p>
<p><strong>Pour retrouver ton calme</strong>, inspire par le nez en comptant jusqu’à quatre, puis souffle en comptant jusqu’à six. Cinq fois suffisent pour sentir la différence.</p>`,
    },
  },
];

/**
 * Each entry of articles must equal the key of an article above, so renaming or removing one means
 * updating every list that names it. For 'sleep' that is both 'recover-well' and 'every-day', and
 * for 'start-small' both 'start-well' and 'every-day'. Every article is in at least one list; a
 * new one belongs to none until its key is added here. A list has its own order, independent of
 * the array above: 'every-day' puts 'sleep' before 'start-small'. Its picture is its own too and
 * isn't taken from its articles.
 */
export const articleLists: ArticleList[] = [
  {
    key: 'start-well',
    name: { en: 'Start on the right foot', fr: 'Pars du bon pied' },
    articles: ['start-small', 'why-warm-up', 'choose-your-weights'],
    picture: picture('peach', 'running-shoe', 'light-bulb'),
  },
  {
    key: 'recover-well',
    name: { en: 'Recover like a pro', fr: 'Récupère comme un pro' },
    articles: ['rest-days', 'sore-muscles', 'sleep'],
    picture: picture('lilac', 'crescent-moon', 'mending-heart'),
  },
  {
    key: 'every-day',
    name: { en: 'Little habits, big effects', fr: 'Petits gestes, grands effets' },
    articles: ['drink-enough', 'breathe', 'sleep', 'start-small'],
    picture: picture('lagoon', 'droplet', 'green-apple'),
  },
];
