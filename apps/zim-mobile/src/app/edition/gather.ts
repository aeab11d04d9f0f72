import { mergeTexts } from '@veltra/app-shared/intl/mergeTexts'
import type { TranslationTable } from '@veltra/framework/moduleManager'
import type { EffectGroups, Feature, ShellStack } from '@veltra/navigation/Feature'
import * as features from '../features'

export const FEATURES: readonly Feature[] = Object.values(features)

/** The screens that features add to one of the app's own stacks. */
export const gatherScreens = (stack: ShellStack) => FEATURES.flatMap(({ screens }) => screens?.[stack] ?? [])

/** All groups in the order of their places. */
export const gatherEffects = async () => {
  const loaded = await Promise.all(FEATURES.map(({ effects }) => effects?.()))
  return loaded
    .flatMap(module => Object.entries<EffectGroups[number]>(module?.effects ?? {}))
    .toSorted(([place], [other]) => Number(place) - Number(other))
    .flatMap(([, group]) => group)
}

const loadAll = async (language: string): Promise<{ default: TranslationTable }> => {
  const tables = await Promise.all(
    FEATURES.map(async ({ texts }) => {
      const load = texts?.[language]
      return typeof load === 'function' ? (await load()).default : {}
    }),
  )
  return { default: mergeTexts(...tables) }
}

/** For each language but English one loader, which fetches the texts of all features. */
export const gatherTextLoaders = () => {
  const languages = new Set(FEATURES.flatMap(({ texts }) => Object.keys(texts ?? {})))
  languages.delete('en')
  return Object.fromEntries(
    [...languages].map(language => [language, { translation: () => loadAll(language) }]),
  )
}
