import { createRequire } from 'node:module'
import { expect, it } from 'vitest'

type Script = { type: 'js'; filename: string; source: string; metadata: { isAsync: boolean } }

const { arrangeScripts } = createRequire(import.meta.url)('./webScripts.js') as {
  arrangeScripts: (output: { artifacts: Script[] }) => { artifacts: Script[] }
}

const HASH = '0123456789abcdef0123456789abcdef'
const script = (name: string, lines: string[], isAsync = false): Script => ({
  type: 'js',
  filename: `js/${name}-${HASH}.js`,
  source: lines.join('\n'),
  metadata: { isAsync },
})
const defineModule = (id: number, needs: number[], size = 0) =>
  `__d(function(){${' '.repeat(size)}},${id},[${needs.join()}]);`
const run = (id: number) => `setTimeout(()=>__r(${id}));`

const arrange = () => {
  const { artifacts } = arrangeScripts({
    artifacts: [
      script('__expo-metro-runtime', ['runtime()']),
      script('__common', [defineModule(10, [11], 60_000), defineModule(11, []), defineModule(12, [])]),
      script('index', [
        defineModule(0, [1, 2, 3]),
        defineModule(1, [2]),
        defineModule(2, []),
        defineModule(3, []),
        run(1),
        run(0),
      ]),
      script('Chart', [defineModule(20, [10])], true),
      script('Order', [defineModule(21, [10, 12, 1])], true),
      script('Help', [defineModule(22, [12])], true),
      script('de', [defineModule(23, [])], true),
    ],
  })
  return artifacts.map(({ filename, ...rest }) => ({
    ...rest,
    name: filename.slice(3).split('-')[0],
    filename,
  }))
}

it('loads at the start first what runs first, and nothing of the lazy parts', () => {
  const start = arrange().filter(({ metadata }) => !metadata.isAsync)
  expect(start.map(({ name }) => name)).toEqual(['runtime', 'start1', 'start2'])
  const listModules = ({ source }: { source: string }) => source.match(/(?<=},|__r\()\d+/g)
  expect(start.slice(1).map(listModules)).toEqual([
    ['1', '2', '1'],
    ['0', '3', '0'],
  ])
})

it('tells of each lazy part which shared scripts it needs', () => {
  const scripts = arrange()
  const table = JSON.parse(/__sharedScripts=(.*);$/.exec(scripts[0]?.source ?? '')?.[1] ?? '') as Record<
    string,
    string[]
  >
  const [long, short] = scripts.filter(({ name }) => name === 'shared').map(({ filename }) => `/${filename}`)
  expect(table).toEqual({
    [`/js/Chart-${HASH}.js`]: [long],
    [`/js/Order-${HASH}.js`]: [long, short],
    [`/js/Help-${HASH}.js`]: [short],
  })
})
