import { startBackend } from './http';
import { services } from './services';

const port = Number(process.env.PORT ?? 4100);
const backend = await startBackend(services, port);
console.log(`Local backend at ${backend.url}; what was asked of it: ${backend.url}/__requests`);
