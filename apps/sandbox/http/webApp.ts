import { readdir, readFile } from 'node:fs/promises'
import { extname, join, relative } from 'node:path'
import type { FastifyInstance, FastifyReply } from 'fastify'

const TYPES: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.png': 'image/png',
  '.ttf': 'font/ttf',
}

/** Names that change with their content, such as "entry-8f3a….js", may be kept for good. */
const HASHED = /[-.][0-9a-f]{16,}\.\w+$/

/** Everything in a folder, by the path at which a browser finds it. */
const readFiles = async (root: string) => {
  const entries = await readdir(root, { recursive: true, withFileTypes: true })
  const paths = entries.filter(entry => entry.isFile()).map(entry => join(entry.parentPath, entry.name))
  const files = new Map<string, Buffer>()
  for (const path of paths) files.set(`/${relative(root, path).replaceAll('\\', '/')}`, await readFile(path))
  return files
}

/**
 * Serves the built web app; every path that is no file belongs to the app's own routes. The files stay in memory: a
 * browser asks for a dozen at once, and waits for all of them.
 */
export async function serveWebApp(server: FastifyInstance, { root }: { root: string }) {
  const files = await readFiles(root)

  const send = (path: string, reply: FastifyReply) =>
    reply
      .header('content-type', TYPES[extname(path)] ?? 'application/octet-stream')
      .header('cache-control', HASHED.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache')
      .send(files.get(path))

  server.setNotFoundHandler((request, reply) => {
    const [path = ''] = request.url.split('?')
    if (request.method !== 'GET') return reply.code(404).send()
    if (files.has(path)) return send(path, reply)
    return extname(path) === '' ? send('/index.html', reply) : reply.code(404).send()
  })
}
