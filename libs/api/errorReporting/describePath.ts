export interface PathDescription {
  /** The same for all requests of one kind. */
  path: string
  extra?: Record<string, string>
  tags?: Record<string, string>
}

interface Pattern {
  pattern: RegExp
  describe: (...groups: string[]) => PathDescription
}

const PATTERNS: readonly Pattern[] = [
  {
    pattern: /^(\/trades\/ptl|\/instant\/quote)\/([a-z0-9]+-[a-z0-9]+-[a-z0-9]+)$/i,
    describe: (prefix, quoteId = '') => ({ path: `${prefix}/<id>`, extra: { quoteId } }),
  },
  {
    pattern: /^(\/deposits\/(?:credit-card|pwmb)\/ptl(?:\/.*)?)\/([^/]*)\/([^/]*)$/,
    describe: (prefix, refId = '', quoteId = '') => ({
      path: `${prefix}/<refId>/<quoteId>`,
      extra: { refId, quoteId },
    }),
  },
  {
    pattern: /^\/deposits\/credit-card\/\w{8}-(?:\w{4}-){3}\w{12}$/i,
    describe: () => ({ path: '/deposits/credit-card/<id>' }),
  },
  { pattern: /^\/devices\/[\w-]{20,}$/i, describe: () => ({ path: '/devices/<id>' }) },
  {
    pattern: /^\/markets\/([a-z]+)\/ticker\/history$/i,
    describe: (pair = '') => ({ path: '/markets/<pair>/ticker/history', extra: { pair }, tags: { pair } }),
  },
]

/** Takes out of a request's path what differs from one request to the next. */
export const describePath = (fullPath: string): PathDescription => {
  const [path = '', queryString] = fullPath.split('?')
  for (const { pattern, describe } of PATTERNS) {
    const match = pattern.exec(path)
    if (!match) continue
    const description = describe(...match.slice(1))
    return { ...description, extra: { ...(queryString && { queryString }), ...description.extra } }
  }
  return { path, extra: queryString ? { queryString } : {} }
}
