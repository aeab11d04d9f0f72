import { extname } from 'node:path'
import { Readable } from 'node:stream'
import { constants, createBrotliCompress, createGzip } from 'node:zlib'
import files from '@fastify/static'
import type { FastifyInstance } from 'fastify'

/** Names that change with their content, such as "entry-8f3a….js", may be kept for good. */
const HASHED = /[-.][0-9a-f]{16,}\.\w+$/
const COMPRESSIBLE = /^(text\/|image\/svg|application\/(javascript|json|manifest))/

const ENCODERS = {
  br: () => createBrotliCompress({ params: { [constants.BROTLI_PARAM_QUALITY]: 3 } }),
  gzip: () => createGzip({ level: 4 }),
}

/** Serves the built web app; every path that is no file belongs to the app's own routes. */
export async function serveWebApp(server: FastifyInstance, { root }: { root: string }) {
  server.addHook('onSend', async (request, reply, payload) => {
    const encoding = (['br', 'gzip'] as const).find(it => request.headers['accept-encoding']?.includes(it))
    const isText = COMPRESSIBLE.test(String(reply.getHeader('content-type') ?? ''))
    if (!(payload instanceof Readable) || !encoding || !isText || reply.statusCode !== 200) return payload
    reply.removeHeader('content-length').headers({ 'content-encoding': encoding, vary: 'Accept-Encoding' })
    return payload.pipe(ENCODERS[encoding]())
  })

  await server.register(files, {
    root,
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
