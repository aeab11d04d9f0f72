const { readFileSync } = require('node:fs')
const { dirname, isAbsolute, relative, resolve } = require('node:path')

/** Packages whose index only passes on what their files hold. */
const INDEXES = {
  '@react-navigation/core': 'lib/module/index.js',
  '@react-navigation/native': 'lib/module/index.js',
  '@react-navigation/routers': 'lib/module/index.js',
  '@tanstack/query-core': 'build/modern/index.js',
  '@tanstack/react-query': 'build/modern/index.js',
  'react-i18next': 'dist/es/index.js',
  rxjs: 'dist/esm/index.js',
}

/** Stands for all that a file exports, as one object. */
const ALL = '*'

const nameOf = node => node.name ?? node.value

/** Another checkout may get the code from the cache, so a path must hold there too. */
const toSource = (file, importer) =>
  isAbsolute(file) ? `./${relative(dirname(importer), file).replaceAll('\\', '/')}` : file

const importedNameOf = ({ type, imported }) =>
  type === 'ImportNamespaceSpecifier' ? ALL : imported ? nameOf(imported) : 'default'

/**
 * Takes each import from such a package straight from the file that holds it. Through the index a browser would load and
 * run all files of the package at the start of the app.
 */
module.exports = ({ types: t, parseSync }) => {
  const tables = new Map()

  /** What an index exports: by name the file that holds it, and its name there. */
  const readIndex = file => {
    const known = tables.get(file)
    if (known) return known
    const table = new Map()
    tables.set(file, table)
    const locate = path => (path.startsWith('.') ? resolve(dirname(file), path) : path)
    const imported = new Map()
    const { body } = parseSync(readFileSync(file, 'utf8'), { babelrc: false, configFile: false }).program
    for (const { type, source, specifiers = [] } of body) {
      const path = source && locate(source.value)
      if (type === 'ImportDeclaration') {
        for (const specifier of specifiers) {
          imported.set(specifier.local.name, { path, name: importedNameOf(specifier) })
        }
      } else if (type === 'ExportNamedDeclaration') {
        for (const { local, exported } of specifiers) {
          const origin = source ? { path, name: local ? nameOf(local) : ALL } : imported.get(local.name)
          if (origin) table.set(nameOf(exported), origin)
        }
      } else if (type === 'ExportAllDeclaration') {
        const all = readIndex(findIndex(path) ?? require.resolve(path))
        for (const [name, origin] of all) if (!table.has(name)) table.set(name, origin)
      }
    }
    return table
  }

  const findIndex = name =>
    INDEXES[name] && resolve(dirname(require.resolve(`${name}/package.json`)), INDEXES[name])

  const takeDirectly = (path, { filename }) => {
    const { source, specifiers } = path.node
    const index = findIndex(source.value)
    const names = specifiers.map(importedNameOf)
    if (!index || !names.every(name => readIndex(index).has(name))) return
    path.replaceWithMultiple(
      specifiers.map(({ local }, at) => {
        const { path: file, name } = readIndex(index).get(names[at])
        const specifier =
          name === ALL ? t.importNamespaceSpecifier(local) : t.importSpecifier(local, t.identifier(name))
        return t.importDeclaration([specifier], t.stringLiteral(toSource(file, filename)))
      }),
    )
  }
  return { visitor: { ImportDeclaration: takeDirectly } }
}
