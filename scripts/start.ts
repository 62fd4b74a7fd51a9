/** `npm start`: the app in the browser with everything that it talks to. `npm start -- --fresh` forgets what it kept. */
import { rmSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { createAccount, demoAccount } from './demoAccount';
import { createServices, findPort, localEnvironment } from './services';

const DATA = '.data';

const { values: flags } = parseArgs({
  options: { fresh: { type: 'boolean', default: false }, verbose: { type: 'boolean', default: false } },
});

async function main() {
  // `force` lets a first start pass when there is no folder yet. This has to come before the
  // services open their folders inside it.
  if (flags.fresh) rmSync(DATA, { recursive: true, force: true });

  const services = createServices({ isQuiet: !flags.verbose });
  const fail = async (reason: unknown) => {
    // Awaited, because `process.exit` cuts off whatever still runs.
    await services.end();
    console.error(reason instanceof Error ? reason.message : reason);
    process.exit(1);
  };

  try {
    // All three ports are settled before anything starts, since the backend is told the port of
    // identity and the app's environment is made from all of them.
    const ports = { app: await findPort(8081), backend: await findPort(4000), identity: await findPort(9099) };
    console.log('Starting Halvora …');
    await Promise.all([
      services.startIdentity({ port: ports.identity, folder: `${DATA}/identity` }),
      services.startBackend({ port: ports.backend, identityPort: ports.identity, folder: `${DATA}/backend` }),
      services.startApp({ port: ports.app, environment: localEnvironment(ports) }),
    ]);
    // Has to wait for the services above, as it is given the addresses of the backend and of
    // identity.
    const isPasswordKnown = await createAccount(demoAccount, {
      backendUrl: `http://localhost:${ports.backend}`,
      identityUrl: `http://localhost:${ports.identity}`,
    });
    // From here on, later failures end in `fail` too; until now a rejected start reaches it
    // through the `catch`.
    services.onFailure(fail);
    console.log(`
  Open      http://localhost:${ports.app}
  Sign in   ${demoAccount.email}, ${isPasswordKnown ? `password ${demoAccount.password}` : 'with the password that you chose'}

  Ctrl-C ends everything. What you do is kept for the next start.`);
  } catch (error) {
    await fail(error);
  }
}

void main();
