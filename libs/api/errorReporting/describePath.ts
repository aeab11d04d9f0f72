const GROUPS: readonly (readonly [RegExp, string])[] = [
  [/^(\/trades\/ptl|\/instant\/quote)\/[a-z0-9]+-[a-z0-9]+-[a-z0-9]+$/i, '$1/<id>'],
  [/^(\/deposits\/(?:credit-card|pwmb)\/ptl(?:\/.*)?)\/[^/]*\/[^/]*$/, '$1/<refId>/<quoteId>'],
  [/^\/deposits\/credit-card\/\w{8}-(?:\w{4}-){3}\w{12}$/i, '/deposits/credit-card/<id>'],
  [/^\/devices\/[\w-]{20,}$/i, '/devices/<id>'],
  [/^\/markets\/[a-z]+\/ticker\/history$/i, '/markets/<pair>/ticker/history'],
]

/** Takes out of a request's path what differs from one request to the next, so the same for all requests of one kind. */
export const describePath = (fullPath: string, route?: string) => {
  const [path = ''] = fullPath.split('?')
  const group = GROUPS.find(([pattern]) => pattern.test(path))
  return group ? path.replace(...group) : (route ?? path)
}
