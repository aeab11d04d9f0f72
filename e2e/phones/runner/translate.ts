import { createHash } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { transformSync as translateByBabel, type TransformOptions } from '@babel/core'
import { transformSync } from 'esbuild'

const isPackage = (path: string) => path.includes('/node_modules/')

/** What only Babel can do. It is slow, so it gets only what needs it. */
const withBabel = (source: string, path: string): TransformOptions | undefined => {
  if (isPackage(path) && /@(no)?flow/.test(source)) {
    return {
      plugins: [
        'babel-plugin-syntax-hermes-parser',
        'babel-plugin-transform-flow-enums',
        '@babel/plugin-transform-flow-strip-types',
      ],
    }
  }
  if (!isPackage(path) && /react-native-(reanimated|worklets)/.test(source)) {
    return { parserOpts: { plugins: ['typescript', 'jsx'] }, plugins: ['react-native-worklets/plugin'] }
  }
  return undefined
}

const prepare = (source: string, path: string) => {
  const options = withBabel(source, path)
  if (!options) return source
  return (
    translateByBabel(source, { ...options, filename: path, babelrc: false, configFile: false })?.code ?? ''
  )
}

const findLoader = (path: string) => (path.endsWith('.ts') ? 'ts' : path.endsWith('.tsx') ? 'tsx' : 'jsx')

const ownSource = readFileSync(import.meta.filename)

/** Makes scripts of the modules of the app and of all its packages, as Jest wants them. */
export default {
  process: (source: string, path: string) =>
    transformSync(prepare(source, path), {
      sourcefile: path,
      loader: findLoader(path),
      format: 'cjs',
      platform: 'node',
      target: 'es2022',
      jsx: 'automatic',
      sourcemap: 'inline',
      supported: { 'dynamic-import': false },
      tsconfigRaw: {},
    }),
  getCacheKey: (source: string, path: string) =>
    createHash('sha1').update(ownSource).update(path).update(source).digest('hex'),
}
