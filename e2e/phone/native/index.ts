import { createClock } from './clock';
import { createDownloader } from './downloader';
import { createExpoModules } from './expoModules';
import type { Outside } from './outside';
import { createReactNativeModules } from './reactNativeModules';
import { EventEmitter, NativeModule, SharedObject, SharedRef, unanswered, withUnknown } from './unknown';
import { createViews } from './views';

/** React Native does without these when they are absent: engine internals, tools of development, old ways. */
const optional = /(Cxx|CPP)$|^(Expo|EX|Unimodule)|Fantom|DevMenu|DevLauncher|DevTools|Performance|LogBox|Headless/;

/** What every module of React Native can answer. */
const common = { getConstants: () => ({}), addListener() {}, removeListeners() {} };

const later = () => Promise.resolve();
const laterIfAsync = (name: string) => (name.endsWith('Async') ? later() : undefined);

/** What the system's part of a phone puts in place before the app's script runs. */
export function install(outside: Outside) {
  const clock = createClock(outside);
  const callable = new Map<string, () => unknown>();
  const { uiManager, dom, getAll, sendEvent } = createViews(outside, clock.globals.setTimeout);

  type Emitter = { emit: (event: string, value: object) => void };
  const emitToAll: Emitter['emit'] = (event, value) => {
    const emitter = callable.get('RCTDeviceEventEmitter')?.() as Emitter | undefined;
    emitter?.emit(event, value);
  };
  const known: Record<string, object | undefined> = {
    ...createReactNativeModules(outside, dom),
    RNBackgroundDownloader: createDownloader(outside, emitToAll),
  };
  const knownToExpo: Record<string, object | null | undefined> = createExpoModules(outside);
  const modules = new Map<string, object | null>();
  const getModule = (name: string) => {
    if (!modules.has(name)) {
      const answers = known[name];
      // Expo looks here for a module of its own that is absent.
      const isOptional = optional.test(name) || knownToExpo[name] === null;
      modules.set(name, isOptional ? (answers ?? null) : withUnknown(name, { ...common, ...answers }, later));
    }
    return modules.get(name);
  };

  const expoModules = new Map<string, object | undefined>();
  const getExpoModule = (name: string) => {
    if (!expoModules.has(name)) {
      const answers = knownToExpo[name];
      const module = withUnknown(name, Object.assign(new NativeModule(), answers), laterIfAsync);
      expoModules.set(name, answers === null ? undefined : module);
    }
    return expoModules.get(name);
  };
  const byName = (get: (name: string) => unknown) =>
    new Proxy({}, { get: (_, name) => (typeof name === 'string' ? get(name) : undefined) });

  type Registry = { runApplication: (name: string, parameters: object) => void };
  Object.assign(globalThis, clock.globals, {
    // Animations run in the script: see `metro.config.js`.
    jest: {},
    process: {},
    HermesInternal: { hasPromise: () => true, getRuntimeProperties: () => ({}) },
    RN$Bridgeless: true,
    RN$enableMicrotasksInReact: true,
    // Views that packages made for React Native's old renderer: known, without attributes of their own.
    RN$LegacyInterop_UIManager_getConstants: () =>
      byName(name => (/^(ViewManagerNames|Lazy)/.test(name) ? undefined : {})),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    RN$registerCallableModule: (name: string, getCallable: () => unknown) => callable.set(name, getCallable),
    nativeFabricUIManager: uiManager,
    __turboModuleProxy: getModule,
    nativeModuleProxy: byName(getModule),
    expo: {
      EventEmitter,
      SharedObject,
      SharedRef,
      NativeModule,
      modules: byName(getExpoModule),
      uuidv4: outside.randomUUID,
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: { topLoad: { registrationName: 'onLoad' } } }),
      expoModulesCoreVersion: { version: '57.0.0', major: 57, minor: 0, patch: 0 },
      cacheDir: 'file:///cache/',
      documentsDir: 'file:///documents/',
    },
  });
  // The worklets' stand-in would put a timer without a delay here, and an endless animation take a whole processor.
  const { requestAnimationFrame } = clock.globals;
  Object.defineProperty(globalThis, 'requestAnimationFrame', { get: () => requestAnimationFrame, set() {} });

  return {
    run() {
      const registry = callable.get('AppRegistry')?.() as Registry;
      registry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });
    },
    getAll,
    sendEvent,
    /** Somebody has pressed it outside the app. */
    openLink: (url: string) => emitToAll('url', { url }),
    /** The user goes to another app. */
    leave() {
      emitToAll('appStateDidChange', { app_state: 'background' });
      clock.stop();
    },
    unanswered,
    skip: clock.skip,
    stop: clock.stop,
  };
}
