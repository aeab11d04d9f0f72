import { extname } from 'node:path'
import type { FastifyInstance } from 'fastify'

/** The build names these after their content, so browsers may keep them for good. */
const HASHED = /[\\/]assets[\\/]/

/** What the page may load, and who may show it. */
const POLICY = Object.entries({
  'default-src': "'self'",
  // Testers send the app to other sandboxes of this machine.
  'connect-src': [
    "'self'",
    ...['http', 'ws'].flatMap(it => [`${it}://localhost:*`, `${it}://127.0.0.1:*`]),
  ].join(' '),
  'img-src': "'self' blob: data:",
  'media-src': "'self' blob: data:",
  // React Native's views are styled by the app as it runs.
  'style-src': "'self' 'unsafe-inline'",
  'object-src': "'none'",
  'base-uri': "'self'",
  'form-action': "'self'",
  'frame-ancestors': "'self'",
})
  .map(rule => rule.join(' '))
  .join('; ')

/** Serves the built web app; every path that is no file belongs to the app's own routes. */
export async function serveWebApp(server: FastifyInstance, { root }: { root: string }) {
  // Tests of the app run the exchange without its web app, and their runner can't load this package.
  const { default: files } = await import('@fastify/static')
  await server.register(files, {
    root,
    cacheControl: false,
    preCompressed: true,
    setHeaders: (reply, path) =>
      reply.headers({
        'cache-control': HASHED.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
        'content-security-policy': POLICY,
        'x-content-type-options': 'nosniff',
      }),
  })
  server.setNotFoundHandler((request, reply) => {
    const [path = ''] = request.url.split('?')
    const isRoute = request.method === 'GET' && extname(path) === ''
    return isRoute ? reply.sendFile('index.html') : reply.code(404).send()
  })
}
