/**
 * Draws the films in `clips/`. They are committed; run this by hand after a change to `drawing/`. It needs ffmpeg.
 *
 *     npx tsx backend/media/drawClips.ts [squat] [squat-upright] [...]
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { join } from 'node:path';
import sharp from 'sharp';
import { videos } from '../content/training/videos';
import type { Clip } from '../content/types';
import { COOKING_BOUNDS, drawCooking } from './drawing/cooking';
import { EXERCISES, type Exercise } from './drawing/exercises';
import { boundsOf, drawFigure, type Pose } from './drawing/figure';
import { loadFont } from './loadFont';

/**
 * At 32,000 samples a second this gives 375 packets of 1024 samples, the number that
 * `cutStreams.ts` counts on. A new length has to be changed there as well.
 */
const SECONDS = 12;
const FRAMES_PER_SECOND = 24;

/**
 * Lying films for the player, upright ones for cards, recipes and whole phones. Those write in white over the floor, and
 * cut the film to their own shape: what moves stays within `seenWidth`.
 */
const FORMATS = {
  lying: {
    width: 640,
    height: 360,
    seenWidth: 640,
    floor: 296,
    floorColor: 'fill="#fff" opacity=".55"',
    zoom: 1,
    outputs: [
      // Only where a presentation shows the clip.
      { height: 720, videoRate: 26, soundRate: '40k' },
      { height: 360, videoRate: 26, soundRate: '40k' },
      { height: 240, videoRate: 27, soundRate: '32k' },
    ],
  },
  upright: {
    width: 480,
    height: 600,
    seenWidth: 336,
    floor: 424,
    floorColor: 'fill="#33395c" opacity=".5"',
    zoom: 1.45,
    outputs: [{ height: 1200, videoRate: 27, soundRate: '24k' }],
  },
};

/** Above raised hands. */
const MARGIN = 16;

type Format = keyof typeof FORMATS;

/**
 * The keys are also the list of films that `main` can draw. Titles go into the SVG unescaped, so
 * they can't hold `&` or `<`. The first colour is the top of the wall, the second its bottom.
 */
const SCENES: Record<Clip, { title: string; colors: [string, string] }> = {
  squat: { title: 'Squat', colors: ['#ffe3d3', '#ffb8a3'] },
  lunge: { title: 'Lunge', colors: ['#d9f5ef', '#9fdccf'] },
  'push-up': { title: 'Push-up', colors: ['#dfe7ff', '#aabdfb'] },
  'plank-row': { title: 'Plank row', colors: ['#dfe3f5', '#a9b4dc'] },
  'jumping-jack': { title: 'Jumping jack', colors: ['#fff1c9', '#ffd27a'] },
  plank: { title: 'Plank', colors: ['#efe3ff', '#cdb2f5'] },
  bridge: { title: 'Bridge', colors: ['#ffe0f1', '#f9b4d8'] },
  stretch: { title: 'Stretch', colors: ['#dcf5e6', '#9bd8b8'] },
  yoga: { title: 'Yoga', colors: ['#eef5dc', '#c3dca3'] },
  boxing: { title: 'Boxing', colors: ['#d8effb', '#9ccbea'] },
  cooking: { title: 'Cooking', colors: ['#ffe9d1', '#f7bf8c'] },
};

/** A soft beat twice a second under a chime of four notes, one each second. */
const SOUND = [
  '0.35*sin(2*PI*58*mod(t,0.5))*exp(-14*mod(t,0.5))',
  '0.1*sin(2*PI*t*(392+131.25*eq(mod(floor(t),4),1)+267.25*eq(mod(floor(t),4),2)+195.33*eq(mod(floor(t),4),3)))*exp(-4*mod(t,1))',
].join('+');

/**
 * Measures the poses of all steps together, not the one of the moment, so the scale stays the same
 * throughout a film. What a limb passes through between two poses is not measured.
 */
function reachOf(clip: Clip) {
  if (clip === 'cooking') return COOKING_BOUNDS;
  const exercise = EXERCISES[clip];
  return boundsOf(exercise.steps.map(([pose]) => drawFigure(pose, exercise)).join(''));
}

function frame(clip: Clip, seconds: number, format: Format): string {
  const { title, colors } = SCENES[clip];
  const { width, height, seenWidth, floor, floorColor, zoom } = FORMATS[format];
  const exercise = clip === 'cooking' ? undefined : EXERCISES[clip];
  const { left, right, top } = reachOf(clip);
  // The smallest of three wins: the wished zoom, what fits the seen width, and what fits between
  // floor and margin. For cooking, which is 306 wide and 240 high, an upright film wishes 1.62 and
  // has room for 1.70 in height, but 336 / 306 = 1.10 decides.
  const scale = Math.min(zoom * (exercise?.zoom ?? 1.12), seenWidth / (right - left), (floor - MARGIN) / top);
  // Centres the reach, not the origin. Upright cooking gets x = 184, so the drawing runs from 72
  // to 408 and leaves 72 on both sides of the 480.
  const x = (width - (left + right) * scale) / 2;
  // The minute is fixed at 0, which holds for films shorter than 60 seconds.
  const clock = `0:${String(Math.floor(seconds)).padStart(2, '0')}`;
  // Players have their buttons at the lower end, and cards their own words.
  const caption = `
    <text x="28" y="44" font-size="26">${title}</text>
    <text x="612" y="44" font-size="26" text-anchor="end">${clock}</text>`;
  // Figures count their height upwards from the floor, SVG downwards from the top; the negative
  // vertical scale turns them over. Later shapes cover earlier ones, so the figure has to come
  // after the wall, the floor and its shadow.
  return `
    <svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" font-family="Figtree" font-weight="700" fill="#33395c">
      <linearGradient id="wall" x2="0" y2="1"><stop stop-color="${colors[0]}"/><stop offset="1" stop-color="${colors[1]}"/></linearGradient>
      <rect width="100%" height="100%" fill="url(#wall)"/>
      <circle cx="${width / 2}" cy="${floor - 126 * zoom}" r="${142 * zoom}" fill="#fff" opacity=".42"/>
      <circle cx="${width * 0.12}" cy="${height * 0.27}" r="54" fill="#fff" opacity=".2"/>
      <circle cx="${width * 0.92}" cy="${height * 0.58}" r="84" fill="#fff" opacity=".2"/>
      <rect y="${floor}" width="100%" height="${height - floor}" ${floorColor}/>
      <ellipse cx="${width / 2}" cy="${floor + 4}" rx="205" ry="9" fill="#33395c" opacity=".16"/>
      <g transform="translate(${x} ${floor + 2}) scale(${scale} ${-scale})">
        ${exercise ? drawFigure(poseAt(exercise, seconds), exercise) : drawCooking(seconds)}
      </g>
      ${format === 'lying' ? caption : ''}
    </svg>`;
}

/** The pose between the two steps around this moment, leaving and arriving gently. */
function poseAt({ steps }: Exercise, seconds: number): Pose {
  // Folds the moment into one round, then takes off whole steps. Squat at 4.35 s: a round lasts 3
  // s, which leaves 1.35; less the first step of 1.2 that is 0.15, in the step of 0.3 s.
  let rest = seconds % steps.reduce((sum, [, duration]) => sum + duration, 0);
  let index = 0;
  while (rest >= steps[index][1]) rest -= steps[index++][1];
  const [from, duration] = steps[index];
  // After the last step the movement heads back to the first pose, which closes the round.
  const [to] = steps[(index + 1) % steps.length];
  // Half a cosine wave from 0 to 1, flat at both ends. Halfway through a step, as 0.15 of 0.3 s,
  // it is 0.5, which puts the squat's hip midway between [-38, 60] and [-39, 58], at [-38.5, 59].
  const progress = (1 - Math.cos((Math.PI * rest) / duration)) / 2;
  const between = (part: keyof Pose) => from[part].map((value, i) => value + (to[part][i] - value) * progress);
  return {
    hip: between('hip'),
    spine: between('spine'),
    nearArm: between('nearArm'),
    farArm: between('farArm'),
    nearFoot: between('nearFoot'),
    farFoot: between('farFoot'),
  };
}

/** Presentations fill a phone's width, so they have a larger film. */
const isPresented = (clip: Clip) =>
  videos.some(video => video.clip === clip && video.isPresentation && !video.isUpright);

async function drawClip(clip: Clip, format: Format) {
  const { width, height } = FORMATS[format];
  const outputs = FORMATS[format].outputs.filter(output => output.height !== 720 || isPresented(clip));
  const name = format === 'upright' ? `${clip}-upright` : clip;
  // Relies on the outputs being listed from the highest down: frames are drawn once at this size,
  // and the other films are scaled down from it.
  const [largest] = outputs;
  // 1280x720 for a presentation, 640x360 for other lying films, 960x1200 for upright ones.
  const size = `${(width * largest.height) / height}x${largest.height}`;
  // Raw frames carry no header, so size, pixel format and rate here must match exactly what the
  // loop below writes: four bytes per pixel.
  const input = `-f rawvideo -pix_fmt rgba -s ${size} -r ${FRAMES_PER_SECOND} -i -`.split(' ');
  // In a filter description a bare comma would end the filter, so those inside the formula are
  // escaped.
  const sound = ['-f', 'lavfi', '-i', `aevalsrc=${SOUND.replaceAll(',', '\\,')}:s=32000:d=${SECONDS}`];
  // ffmpeg applies flags to the output file that follows them, so each output repeats them all and
  // ends with its path. A width of -2 keeps the proportions and rounds to an even number, as
  // yuv420p needs: 426 at a height of 240.
  const films = outputs.flatMap(output => [
    ...`-map 0:v -map 1:a -vf scale=-2:${output.height}:out_color_matrix=bt709`.split(' '),
    // Players guess the colours of films that don't name them, by their height.
    ...'-colorspace bt709 -color_primaries bt709 -color_trc bt709'.split(' '),
    ...`-c:v libx264 -preset veryslow -crf ${output.videoRate} -pix_fmt yuv420p`.split(' '),
    ...`-c:a aac -b:a ${output.soundRate} -shortest -movflags +faststart`.split(' '),
    join(__dirname, 'clips', `${name}-${output.height}.mp4`),
  ]);
  const ffmpeg = spawn('ffmpeg', ['-y', '-loglevel', 'error', ...input, ...sound, ...films], {
    stdio: ['pipe', 'inherit', 'inherit'],
  });
  // Listens before the first frame is written, because a close during the drawing would be missed
  // later.
  const closed = once(ffmpeg, 'close');
  // 288 frames, the last at 11.96 s. The moment 12 s is left out, as it would show the first frame
  // again.
  for (let index = 0; index < SECONDS * FRAMES_PER_SECOND; index++) {
    const picture = await sharp(Buffer.from(frame(clip, index / FRAMES_PER_SECOND, format)))
      // Draws the lines at this size, it doesn't enlarge pixels.
      .resize({ height: largest.height })
      .ensureAlpha()
      .raw()
      .toBuffer();
    // Waits when the pipe is full; otherwise raw frames would pile up in memory faster than ffmpeg
    // encodes them.
    if (!ffmpeg.stdin.write(picture)) await once(ffmpeg.stdin, 'drain');
  }
  // The end of the input tells ffmpeg to finish its files, so it has to come before waiting for
  // the close.
  ffmpeg.stdin.end();
  const [code] = await closed;
  if (code !== 0) throw new Error(`ffmpeg could not make "${name}"`);
}

const isClip = (name: string): name is Clip => name in SCENES;

async function main() {
  await loadFont();
  const asked = process.argv.slice(2);
  const clips = Object.keys(SCENES).filter(isClip);
  const films = clips.flatMap(clip => [
    { clip, name: clip, format: 'lying' as const },
    { clip, name: `${clip}-upright`, format: 'upright' as const },
  ]);
  // `squat` picks the lying film only, `squat-upright` the other. Without names all 22 are drawn,
  // each with an ffmpeg of its own at the same time.
  const chosen = films.filter(({ name }) => asked.length === 0 || asked.includes(name));
  await Promise.all(chosen.map(({ clip, format }) => drawClip(clip, format)));
}

void main();
