import { type Program, programs } from '../catalogue/programs';
import { isOut } from '../catalogue/publication';
import type { User } from '../database';
import type { ProgramIntensityFeel } from '../graphql/schemaTypes';

const MOST_PROGRAMS = 5;

/** As the catalogue words them, rising. */
const INTENSITIES = ['Gentle', 'Moderate', 'Intense', 'Very intense'];

const STEP_AFTER: Record<ProgramIntensityFeel, number> = { EASY: 1, FINE: 0, HARD: -1 };

const intensityOf = ({ intensity }: Program) => INTENSITIES.indexOf(intensity.en);

/** Programs that go on where the previous one led, harder or gentler by how it felt, best first. */
export function chooseSubsequentPrograms(user: User, previous: Program, feel: ProgramIntensityFeel) {
  const wanted = intensityOf(previous) + STEP_AFTER[feel];
  const objectives = new Set(previous.macroObjectives.map(({ id }) => id));

  const distanceOf = (program: Program) => {
    const common = program.macroObjectives.filter(({ id }) => objectives.has(id)).length;
    return Math.abs(intensityOf(program) - wanted) * 3 - common;
  };
  return programs.all
    .filter(({ id, content }) => id !== previous.id && user.programEnrollments[id] !== 'CONFIRMED' && isOut(content))
    .sort((one, other) => distanceOf(one) - distanceOf(other))
    .slice(0, MOST_PROGRAMS);
}
