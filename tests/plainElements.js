const React = require('react')

// React notes for each element where in the code it was made, ten thousand times a second at the most. Only its
// developer tools read that, so here it believes that it has done so already.
Object.defineProperty(
  React.__CLIENT_INTERNALS_DO_NOT_USE_OR_WARN_USERS_THEY_CANNOT_UPGRADE,
  'recentlyCreatedOwnerStacks',
  {
    get: () => Number.POSITIVE_INFINITY,
    set() {},
  },
)
