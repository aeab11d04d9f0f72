/**
 * Builds small HTML pages as text. `createPage` escapes the title itself but inserts `content` as
 * it is, so callers have to pass their own values through `escapeHtml` first.
 */
const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }

/**
 * One pass over the text, so the ampersands that replacements bring in aren't escaped again.
 * Single quotes stay, so attribute values need double ones.
 */
export const escapeHtml = (text: string) => text.replace(/[&<>"]/g, sign => ENTITIES[sign] ?? sign)

export const PAGE_TYPE = 'text/html; charset=utf-8'

/** A plain page in the user's own theme. `content` is HTML. */
export const createPage = (title: string, content: string) => `<!doctype html>
<html lang="en">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>${escapeHtml(title)}</title>
  <style>
    :root { color-scheme: light dark; font: 16px/1.5 system-ui, sans-serif }
    body { max-width: 40rem; margin: 0 auto; padding: 2rem 1.5rem }
    h1 { line-height: 1.2 }
    h2 { margin-top: 2.5rem; font-size: 1.25rem }
    dl { display: grid; grid-template-columns: auto 1fr; gap: .5rem 1.5rem; margin: 0 }
    dt { opacity: .7 }
    dd { margin: 0; overflow-wrap: anywhere }
    code { font-size: 1rem; user-select: all }
  </style>
  <h1>${escapeHtml(title)}</h1>
${content}
</html>
`
