/*
 * Exports a lint plugin whose rules keep the repo's borders between packages and its habits in app
 * code. Loading it reads the order of the libs from docs/map.md once, and the import rule measures
 * by that. Each rule is a function that takes the context of one file and returns visitors by node
 * type, which report what they find. For imports, both ends become paths in the repo, and the
 * first check of findImportFault that matches gives the message.
 */
import { readFileSync } from 'node:fs'
import { dirname, posix, relative, sep } from 'node:path'
import { fileURLToPath } from 'node:url'

const root = fileURLToPath(new URL('../..', import.meta.url))
const pathInRepo = file => relative(root, file).split(sep).join('/')

/**
 * Matches by path: libs/testing/packages.ts counts as a test like any *.test.tsx, so the files of
 * libs/testing may import each other.
 */
const isTest = file => /\.(test|journey)\.tsx?$|\/testing(\/|\.ts$)/.test(file)
const packageOf = path => /^(libs|apps)\/[^/]+/.exec(path)?.[0]
const featureOf = path => /^apps\/zim-mobile\/src\/features\/([^/]+)/.exec(path)?.[1]

/** The libs from the bottom up, as the table in docs/map.md names them. */
const [, table = ''] = readFileSync(`${root}/docs/map.md`, 'utf8').split(/^## The (?:libs|features)$/m)
/**
 * Takes the names from each row whose first cell starts with a backtick, which leaves out the
 * table's head. A row may name several libs; their position in this flat list is their height.
 */
const libs = [...table.matchAll(/^\| (`.*?) +\|/gm)].flatMap(([, cell]) => cell.match(/[a-z-]+/g))

function findOrderFault(lib, other) {
  // Has to come before the comparison: indexOf gives -1 for a lib without a place, which would
  // pass as the lowest of all.
  const unknown = [lib, other].find(name => !libs.includes(name))
  if (unknown) return `Give libs/${unknown} its place among the libs in docs/map.md.`
  if (libs.indexOf(other) < libs.indexOf(lib)) return undefined
  return (
    `${other} comes after ${lib} in docs/map.md, so ${lib} can't use it. Move what both need to a lib before them, move ` +
    'this file to a later lib or a feature, or take the value as an argument.'
  )
}

/** Where an import leads, as a path in this repo; undefined for packages of others. */
function findTarget(file, source) {
  if (source.startsWith('.')) return posix.join(dirname(file), source)
  if (source.startsWith('@veltra/')) return source.replace('@veltra/', 'libs/')
  return undefined
}

function findImportFault(file, source) {
  const target = findTarget(file, source)
  if (!target) return undefined
  const [home, other] = [packageOf(file), packageOf(target)]
  if (home === other && source.startsWith('@veltra/')) {
    return 'Inside a package, import the file itself by its relative path.'
  }
  // The entry can be meant in two ways: '.' in libs/earn/reducer.ts gives libs/earn, './index'
  // gives libs/earn/index.
  if (home === other && (target === home || target === `${home}/index`)) {
    return 'Inside a package, import the file that declares it; the entry is for other packages.'
  }
  if (home?.startsWith('libs/') && other?.startsWith('apps/')) {
    return 'A lib never imports an app. Take what you need as an argument, or move it to a lib.'
  }
  if (other === 'libs/testing') return 'Only tests use libs/testing.'
  // Both names lose their 'libs/' here, as the table has them without it. Files outside of libs,
  // such as those of apps, may use a lib of any height.
  if (home !== other && home?.startsWith('libs/') && other?.startsWith('libs/')) {
    return findOrderFault(home.slice(5), other.slice(5))
  }
  if (featureOf(file) && target.startsWith('apps/zim-mobile/src/app/')) {
    return 'The app is made of features, so a feature never imports src/app. Move what both need to a lib.'
  }
  const [feature, otherFeature] = [featureOf(file), featureOf(target)]
  // Imports carry no ending, so the path must stop at 'routes': support/routes is open to other
  // features, support/routes/list is not.
  if (feature && otherFeature && feature !== otherFeature && !target.endsWith(`/${otherFeature}/routes`)) {
    return `Of another feature, import only its routes. Move what ${feature} and ${otherFeature} share to a lib.`
  }
  return undefined
}

const borders = context => {
  const file = pathInRepo(context.filename)
  if (isTest(file)) return {}
  const check = node => {
    // An export of the file's own, such as `export const a = 1`, has no source and leads nowhere.
    const fault = node.source && findImportFault(file, node.source.value)
    if (fault) context.report({ node: node.source, message: fault })
  }
  return {
    ImportDeclaration: check,
    ExportAllDeclaration: check,
    ExportNamedDeclaration: check,
    ImportExpression: check,
  }
}

const isAndroidOnly = context => ({
  MemberExpression(node) {
    if (node.object.name !== 'Platform' || !['OS', 'select'].includes(node.property.name)) return
    context.report({
      node,
      message:
        "Ask isAndroid from '@veltra/platform/os', or write a .web.ts beside the file: a browser behaves as iOS.",
    })
  },
})

/** A colour itself, and no key of a palette, such as "textPrimary". */
const RAW_COLOR =
  /^(#|(rgb|hsl)a?\(|[a-z]*(black|white|gr[ae]y|red|green|blue|yellow|orange|purple|violet|pink|brown|gold|silver)$)/

const themeColors = context => {
  // Sees only a string written directly as the value: `backgroundColor: 'darkred'` is reported,
  // 'transparent' passes. An attribute may have no value at all, hence the `?.`.
  const check = (name, value) => {
    if (!/color$/i.test(name) || typeof value?.value !== 'string') return
    if (!RAW_COLOR.test(value.value)) return
    context.report({ node: value, message: 'Take colours from the theme, so that they fit light and dark.' })
  }
  return {
    Property: node => check(node.key.name ?? node.key.value, node.value),
    JSXAttribute: node => check(node.name.name, node.value),
  }
}

const translatedTexts = context => ({
  JSXText(node) {
    // One letter of any script is enough. Line breaks between tags, digits and signs such as "·"
    // need no translation.
    if (!/\p{L}/u.test(node.value)) return
    context.report({
      node,
      message: "Put the text into the feature's texts/en.json and show it with t('…').",
    })
  },
})

/** What the phones' JavaScript engine lacks, though browsers have it. The types of tsconfig.json leave out the rest. */
const LACKING = {
  'Array.fromAsync': 'Collect the values with `for await`.',
  FinalizationRegistry: 'Clean up where the use ends.',
  'Intl.DisplayNames': 'Put the names into the texts.',
  'Intl.ListFormat': 'Join the texts.',
  'Intl.Locale': "Ask '@veltra/platform/locale'.",
  'Intl.PluralRules': 'Give the text a form for each kind of number, such as "days_one" and "days_other".',
  'Intl.RelativeTimeFormat': "Take a function of 'date-fns', or a text with {{count}}.",
  'Intl.Segmenter': 'Spread the text for its characters.',
  'Map.groupBy': "Take groupBy from 'es-toolkit/array'.",
  'Object.groupBy': "Take groupBy from 'es-toolkit/array'.",
}

/**
 * Names with a dot are found as members, so `new Intl.Segmenter()` is reported once: its callee
 * has no name of its own for the second visitor. That one is for bare classes such as
 * FinalizationRegistry.
 */
const phoneEngine = context => {
  const check = (node, name) => {
    if (!Object.hasOwn(LACKING, name)) return
    context.report({ node, message: `Phones don't have ${name}. ${LACKING[name]}` })
  }
  return {
    MemberExpression: node => check(node, `${node.object.name}.${node.property.name}`),
    NewExpression: node => check(node, node.callee.name),
  }
}

const routeParams = context => ({
  MemberExpression(node) {
    // Matches only `useRoute().params` in one go; a route kept in a variable first isn't seen.
    if (node.object.callee?.name !== 'useRoute' || node.property.name !== 'params') return
    context.report({
      node,
      message: "Read them with useParams<Routes.…>() of '@veltra/navigation/useParams'.",
    })
  },
})

/** Its commands work from any screen, also from one that lies below or has gone. */
const ownNavigation = context => ({
  ImportSpecifier(node) {
    const { source } = node.parent
    // Compares the exported name, so `useNavigation as useNav` is found as well.
    if (source.value !== '@react-navigation/native' || node.imported.name !== 'useNavigation') return
    context.report({
      node,
      message: "Take it from '@veltra/navigation/useNavigation': hidden screens must not navigate.",
    })
  },
})

/** Code with hooks or views belongs to a screen, and what it opens must not come up over another one. */
const guardedNavigation = context => {
  // Both are collected over the whole file and judged at its end, as the import stands above the
  // hooks and views that make it a fault. Either alone is fine.
  let service
  let isOfScreen = false
  const find = () => {
    isOfScreen = true
  }
  return {
    ImportSpecifier(node) {
      if (node.imported.name === 'navigationService') service = node
    },
    CallExpression(node) {
      if (/^use[A-Z]/.test(node.callee.name)) find()
    },
    JSXElement: find,
    JSXFragment: find,
    'Program:exit'() {
      if (!service || !isOfScreen) return
      context.report({
        node: service,
        message:
          "Only the screen in front leads on: take useNavigation of '@veltra/navigation/useNavigation'. " +
          'navigationService is for effects, toasts and other code that belongs to no screen.',
      })
    },
  }
}

const rule = create => ({ create })

export default {
  meta: { name: 'house' },
  rules: {
    borders: rule(borders),
    'guarded-navigation': rule(guardedNavigation),
    'is-android-only': rule(isAndroidOnly),
    'own-navigation': rule(ownNavigation),
    'phone-engine': rule(phoneEngine),
    'route-params': rule(routeParams),
    'theme-colors': rule(themeColors),
    'translated-texts': rule(translatedTexts),
  },
}
