import { programs } from '../catalogue/programs';
import { isOut } from '../catalogue/publication';
import type { QuestionAnswer, User } from '../database';

type Program = (typeof programs.all)[number];

const MOST_RECOMMENDATIONS = 5;

/** The intensities that suit each level, as the catalogue words them. */
const INTENSITIES_BY_LEVEL = new Map([
  ['beginner', ['Gentle', 'Moderate']],
  ['intermediate', ['Moderate', 'Intense']],
  ['advanced', ['Intense', 'Very intense']],
]);

/**
 * The programs that serve one of the user's objectives, suit their level and need no tool that they lack, best first.
 * Those that the user has joined are left out.
 */
export function chooseProgramsFor({ recommendationAnswers, programEnrollments }: User): Program[] {
  if (!recommendationAnswers) return [];
  const wishes = readWishes(recommendationAnswers);
  return programs.all
    .filter(({ id, content }) => programEnrollments[id] !== 'CONFIRMED' && isOut(content))
    .filter(program => isPossible(program, wishes))
    .map(program => ({ program, score: scoreOf(program, wishes) }))
    .filter(({ program }) => countObjectives(program, wishes) > 0)
    .sort((one, other) => other.score - one.score)
    .slice(0, MOST_RECOMMENDATIONS)
    .map(({ program }) => program);
}

type Wishes = ReturnType<typeof readWishes>;

function readWishes(answers: QuestionAnswer[]) {
  const choicesOf = (question: string) =>
    (answers.find(({ questionId }) => questionId === question)?.choicesIds ?? []).map(id =>
      id.slice(question.length + 1),
    );
  return {
    objectives: choicesOf('objective'),
    intensities: INTENSITIES_BY_LEVEL.get(choicesOf('level')[0]) ?? [],
    places: choicesOf('place'),
    tools: choicesOf('tools'),
    sessionsAWeek: Number(choicesOf('frequency')[0] ?? 3),
  };
}

/** A gym has every tool. Elsewhere a program may ask for what the user has. */
function isPossible({ intensity, requiredTools }: Program, { intensities, places, tools }: Wishes) {
  const fitsLevel = intensities.length === 0 || intensities.includes(intensity.en);
  const hasTools =
    places.includes('gym') || requiredTools.every(({ id, type }) => type !== 'REQUIRED_TOOL' || tools.includes(id));
  return fitsLevel && hasTools;
}

function countObjectives({ macroObjectives }: Program, { objectives }: Wishes) {
  return macroObjectives.filter(({ id }) => objectives.includes(id)).length;
}

function scoreOf(program: Program, wishes: Wishes) {
  const sessionsAWeek = program.expectedRegularSessionCount / program.weeks.length;
  return countObjectives(program, wishes) * 3 - Math.abs(sessionsAWeek - wishes.sessionsAWeek);
}
