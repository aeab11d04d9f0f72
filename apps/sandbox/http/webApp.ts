import { extname } from 'node:path'
import files from '@fastify/static'
import type { FastifyInstance } from 'fastify'

/** Names that change with their content, such as "entry-8f3a….js", may be kept for good. */
const HASHED = /[-.][0-9a-f]{16,}\.\w+(\.br)?$/

/** Serves the built web app; every path that is no file belongs to the app's own routes. */
export async function serveWebApp(server: FastifyInstance, { root }: { root: string }) {
  await server.register(files, {
    root,
    // The build leaves compressed copies beside its files.
    preCompressed: true,
    cacheControl: false,
    setHeaders: (response, path) => {
      response.setHeader(
        'cache-control',
        HASHED.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
      )
    },
  })

  server.setNotFoundHandler((request, reply) => {
    const isRoute = request.method === 'GET' && extname(request.url.split('?')[0] ?? '') === ''
    return isRoute ? reply.sendFile('index.html') : reply.code(404).send()
  })
}
