import { serveEngine } from '../dev/world/engineSite.ts';
import { listen } from '../dev/world/http.ts';
import { serveSite } from '../dev/world/site.ts';
import { startWorld } from '../dev/world/startWorld.ts';

// What the journeys and the measurements run against: the built app and engine, and the local world.
const folder = process.env['APP_FOLDER'] ?? 'dist/web';
const [{ chainsAreThere }] = await Promise.all([startWorld(), serveEngine()]);
await chainsAreThere;
await listen(serveSite({ folder }), 4173);
console.log('The built wallet runs at http://localhost:4173');
