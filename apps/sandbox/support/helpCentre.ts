/*
 * Serves the help centre as plain HTML pages: a list of articles, the articles themselves, and a
 * form for requests. `serve` registers each page and puts the shared footer under it, and the
 * functions passed to it give only title and content. The posted form is answered with thanks, and
 * its content is not looked at.
 */
import type { FastifyInstance } from 'fastify'
import { createPage, escapeHtml, PAGE_TYPE } from '../http/page'
import { ARTICLES } from './articles'

const toParagraphs = (texts: readonly string[]) => texts.map(text => `<p>${escapeHtml(text)}</p>`).join('\n')

const FOOTER = `<hr />
<p><a href="/hc">Help centre</a> · <a href="/hc/requests/new">Send a request</a></p>`

/**
 * Built once, when the module loads, and used for the start page as well as for categories and
 * sections.
 */
const LIST = `<ul>
${Object.entries(ARTICLES)
  .map(([id, { title }]) => `<li><a href="/hc/articles/${id}">${escapeHtml(title)}</a></li>`)
  .join('\n')}
</ul>`

const REQUEST_FORM = `<form method="post" enctype="multipart/form-data">
  <p><label>What is it about?<br /><input name="subject" required style="width: 100%" /></label></p>
  <p><label>Tell us more<br /><textarea name="body" rows="6" required style="width: 100%"></textarea></label></p>
  <button>Send</button>
</form>`

/** "Geographic Restrictions" for "360001368823-Geographic-Restrictions". */
const toTitle = (id: string) => id.replace(/^\d+-/, '').replace(/[^a-z0-9]+/gi, ' ')

/**
 * An unknown id gets a page as well, so that links from the app to other articles don't end in an
 * error.
 */
const findArticle = (id: string) =>
  ARTICLES[id] ?? {
    title: toTitle(id),
    paragraphs: ['The sandbox only shows that the app leads here. The help center has the article.'],
  }

/** The exchange's help centre, with a few of its articles. Nobody reads the requests. */
export function serveHelpCentre(server: FastifyInstance) {
  const serve = (paths: readonly string[], getPage: (id: string) => [title: string, content: string]) => {
    // Each end is served with and without a language: '/articles/:id' gives `/hc/articles/:id` and
    // `/hc/:language/articles/:id`. The language changes nothing in the page.
    for (const path of paths.flatMap(end => [`/hc${end}`, `/hc/:language${end}`])) {
      server.get<{ Params: { id?: string } }>(path, ({ params }, reply) => {
        // Content is joined to the footer as finished HTML, so texts must be escaped before they
        // get here.
        const [title, content] = getPage(params.id ?? '')
        return reply.type(PAGE_TYPE).send(createPage(title, content + FOOTER))
      })
    }
  }

  serve([''], () => ['How can we help?', LIST])
  serve(['/categories/:id', '/sections/:id'], id => [toTitle(id), LIST])
  serve(['/articles/:id'], id => {
    const { title, paragraphs } = findArticle(id)
    return [title, toParagraphs(paragraphs)]
  })
  serve(['/requests/new'], () => ['Send a request', REQUEST_FORM])
  server.post('/hc/requests/new', (_request, reply) =>
    reply
      .type(PAGE_TYPE)
      .send(createPage('Thank you', `<p>We’ve got your request, and answer by email.</p>${FOOTER}`)),
  )
}
