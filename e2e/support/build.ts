import { buildIfChanged } from '../../tools/lib/build.mjs';

/** Journeys go through the app as it is delivered. */
export default buildIfChanged;
