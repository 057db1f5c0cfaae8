const { basename } = require('node:path');

/** Picture files as the browser build sees them. */
module.exports = {
  process: (_source, path) => ({
    code: `module.exports = ${JSON.stringify({ uri: `/${basename(path)}`, width: 1, height: 1 })};`,
  }),
};
