import { buildIfChanged } from '../../tools/lib/build.mjs';

/** The tests run against the production build. */
export default buildIfChanged;
