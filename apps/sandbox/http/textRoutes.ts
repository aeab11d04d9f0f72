import { createHash } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import type { FastifyInstance } from 'fastify'

type Corrections = Record<string, Record<string, object>>
type Path = { distribution: string; language: string }

const TEXTS_FILE = new URL('../texts.json', import.meta.url)

/**
 * Texts corrected since the app was built, by namespace and language. The file is read anew for each request:
 *
 *   { "translation": { "en": { "Tabs": { "Trading": "Orders" } } }, "shared": {} }
 *
 * A namespace that it lacks is answered with 404.
 */
export function serveTexts(server: FastifyInstance, file: URL | string = TEXTS_FILE) {
  server.get<{ Params: Path }>(
    '/texts/:distribution/:environment/:language/:format',
    async (request, reply) => {
      const { distribution, language } = request.params
      const corrections = JSON.parse(await readFile(file, 'utf8')) as Corrections
      const languages = corrections[distribution]
      if (!languages) return reply.code(404).send()
      const texts = JSON.stringify(languages[language] ?? {})
      const version = `"${createHash('sha1').update(texts).digest('hex')}"`
      // Lets browsers keep the file and ask whether it still holds.
      reply.headers({ etag: version, 'cache-control': 'no-cache' })
      if (request.headers['if-none-match'] === version) return reply.code(304).send()
      return reply.type('application/json').send(texts)
    },
  )
}
