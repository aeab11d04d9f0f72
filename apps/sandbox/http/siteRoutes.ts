/*
 * Answers links into the exchange's web site with simple pages. Each section gets a page whose
 * title is made from the path that was asked for, while the embedded videos are pages built
 * beforehand. The help centre adds its own routes to the same server.
 */
import type { FastifyInstance } from 'fastify'
import { serveHelpCentre } from '../support/helpCentre'
import { createVideoPage, STAKING_VIDEO } from './videoPage'

/** The parts of the exchange's web site that the app leads to; "jfe" holds the survey. */
const SECTIONS = [
  'u',
  'legal',
  'learn',
  'features',
  'files',
  'jfe',
  'sign-up',
  'referrals',
  'forgot-username',
  'forgot-password',
  'bypass-otp',
  'post',
  'japan',
  'pre-contract-document-japan',
]

/** "ca terms" for "/legal/ca-terms". */
const getTitle = (path: string) =>
  (path.split('/').findLast(Boolean) ?? '')
    .replace(/^\d+-/, '')
    .replace(/[^a-z0-9]+/gi, ' ')
    .trim()

/**
 * Puts the title into the HTML unescaped, which relies on `getTitle` leaving only letters, digits
 * and spaces. Another caller has to keep to that.
 */
const createPage = (title: string) => `<!doctype html>
<html lang="en">
  <meta name="viewport" content="width=device-width" />
  <title>${title}</title>
  <style>
    :root { color-scheme: light dark; font: 16px/1.5 system-ui, sans-serif }
    body { max-width: 36rem; margin: 15vh auto; padding: 0 1.5rem }
    h1 { line-height: 1.2; text-transform: capitalize }
  </style>
  <h1>${title}</h1>
  <p>This page belongs to the exchange’s web site. The sandbox only shows that the app leads here.</p>
</html>
`

const FUTURES_VIDEO = createVideoPage('How futures work', 'Trade where the price is going, up or down.')

/** Stands in for the exchange's web site, so that links of the app end somewhere. */
export async function serveSite(server: FastifyInstance) {
  serveHelpCentre(server)
  for (const path of SECTIONS.flatMap(section => [`/${section}`, `/${section}/*`])) {
    server.get(path, (request, reply) => {
      // Cuts off the query, which would otherwise end up in the title.
      const [page = ''] = request.url.split('?')
      return reply.type('text/html; charset=utf-8').send(createPage(getTitle(page)))
    })
  }
  server.get('/embed/how-staking-works', (_request, reply) =>
    reply.type('text/html; charset=utf-8').send(STAKING_VIDEO),
  )
  // Takes the other videos; the router prefers the exact path above to a wildcard, whichever was
  // added first.
  server.get('/embed/*', (_request, reply) => reply.type('text/html; charset=utf-8').send(FUTURES_VIDEO))
}
