import { mkdirSync, writeFileSync } from 'node:fs'
import { resolve as resolvePath } from 'node:path'
import { build, type Plugin, type Rolldown } from 'vite'
import { createDocument, type PageTheme } from '../libs/charts/technical/page/createDocument.ts'
import { resolve } from './browserCode.ts'
import { collectNotices } from './notices.ts'

// The page that draws the technical chart stands apart from the app: in a frame or a web view, with code of its own.

const PAGE = resolvePath(import.meta.dirname, '../libs/charts/technical/page')
const FILES: Readonly<Record<string, PageTheme>> = { 'index.html': 'light', 'index.dark.html': 'dark' }

/** The page's code as one script, and the notices of the packages in it. */
const buildScript = async () => {
  const result = await build({
    configFile: false,
    root: PAGE,
    logLevel: 'error',
    resolve,
    build: {
      write: false,
      reportCompressedSize: false,
      rolldownOptions: { input: 'main.ts', output: { format: 'iife' } },
    },
  })
  const { output } = [result].flat()[0] as Rolldown.RolldownOutput
  const [{ code, moduleIds }] = output
  return { code, notices: collectNotices(moduleIds) }
}

/** Browsers find the page in the folder charting_library. */
export const chartPage: Plugin = {
  name: 'chart-page',
  async generateBundle() {
    const { code, notices } = await buildScript()
    this.emitFile({ type: 'asset', fileName: 'charting_library/notices.md', source: notices })
    const script = this.emitFile({ type: 'asset', name: 'chartPage.js', source: code })
    const element = `<script src="/${this.getFileName(script)}"></script>`
    for (const [name, theme] of Object.entries(FILES)) {
      const source = createDocument(theme, element)
      this.emitFile({ type: 'asset', fileName: `charting_library/${name}`, source })
    }
  },
  configureServer(server) {
    server.middlewares.use('/charting_library', (request, response, next) => {
      const theme = FILES[(request.url ?? '').slice(1).split('?')[0]!]
      if (!theme) return next()
      const page = createDocument(theme, `<script type="module" src="/@fs${PAGE}/main.ts"></script>`)
      response.setHeader('content-type', 'text/html')
      response.end(page)
    })
  },
}

/** Phones carry the page in their own code. Gives its notices. */
export async function writeChartPage(): Promise<string> {
  const { code, notices } = await buildScript()
  mkdirSync(`${PAGE}/dist`, { recursive: true })
  writeFileSync(`${PAGE}/dist/script.json`, JSON.stringify(code))
  return notices
}
