/** The reporter of a new run of the app, with the phone's handler of uncaught errors. */
function start(endApp: () => void) {
  let handle: (error: unknown, isFatal?: boolean) => void = endApp;
  Object.assign(globalThis, {
    ErrorUtils: {
      getGlobalHandler: () => handle,
      setGlobalHandler: (next: typeof handle) => {
        handle = next;
      },
    },
  });
  jest.isolateModules(() => {
    const { crashReporter } = require('.') as typeof import('.');
    crashReporter.setAttribute('CodePushRelease', 'v12');
    crashReporter.log('Opened the planner');
    crashReporter.enable();
  });
  return handle;
}

it('reports a crash at the next start, with what led to it', async () => {
  const sent = new Promise<string>(resolve => {
    globalThis.fetch = jest.fn(async (_address, options) => {
      resolve(String(options?.body));
      return new Response('{}');
    });
  });

  await new Promise<void>(endApp => start(endApp)(new Error('Test crash'), true));
  expect(fetch).not.toHaveBeenCalled();

  start(() => {});
  expect(JSON.parse(await sent)).toEqual([
    expect.objectContaining({
      message: 'Test crash',
      isCrash: true,
      attributes: { CodePushRelease: 'v12' },
      logLines: ['Opened the planner'],
    }),
  ]);
});
