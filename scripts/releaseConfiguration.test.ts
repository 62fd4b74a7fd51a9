/**
 * Loads the app's configuration under different environments and checks that a release never leads
 * to this machine and is refused when a setting is unfit. The values here form a complete release,
 * and each refused case changes one of them.
 */
const release = {
  RELEASE: 'true',
  API_BASE_URL: 'https://api.halvora.example',
  WEBSOCKETS_API_BASE_URL: 'wss://api.halvora.example',
  SERVICES_BASE_URL: 'https://services.halvora.example',
  WEB_URL: 'https://halvora.example',
  SHOP_URL: 'https://halvora.example/shop',
  FOOD_URL: 'https://halvora.example/food',
  CONTACT_EMAIL: 'help@halvora.example',
  FIREBASE_API_KEY: 'key',
  FIREBASE_PROJECT_ID: 'halvora',
  FIREBASE_DYNAMIC_LINK_MAIN_CUSTOM_DOMAIN: 'go.halvora.example',
};
const { env } = process;
afterEach(() => {
  process.env = env;
});

function configure(environment: Record<string, string>) {
  // Replaces the whole environment, so settings of the machine that runs the tests can't leak in.
  // afterEach puts the original object back.
  process.env = { ...environment, NODE_ENV: 'test' };
  let configuration: unknown;
  // The configuration reads the environment as it loads, so each call needs a fresh copy of the
  // module.
  jest.isolateModules(() => {
    configuration = require('../app.config').default.extra;
  });
  return configuration;
}

it('leads to this machine, unless it is a release', () => {
  expect(JSON.stringify(configure({}))).toContain('//localhost');
  expect(JSON.stringify(configure(release))).not.toContain('//localhost');
});

it.each([
  ['API_BASE_URL is missing', { API_BASE_URL: '' }],
  ['FIREBASE_PROJECT_ID is missing', { FIREBASE_PROJECT_ID: 'demo-halvora' }],
  ['CONTACT_EMAIL is missing', { CONTACT_EMAIL: 'support@halvora.example' }],
  ['SERVICES_BASE_URL leads to this machine', { SERVICES_BASE_URL: 'http://localhost:4001/services' }],
  ['FIREBASE_AUTH_EMULATOR_URL must be empty', { FIREBASE_AUTH_EMULATOR_URL: 'http://10.0.0.2:9099' }],
])('refuses a release: %s', (fault, change) => {
  expect(() => configure({ ...release, ...change })).toThrow(fault);
});
