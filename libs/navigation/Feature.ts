import type { ComponentType } from 'react'
import type { Effect } from '@veltra/framework/effects'
import type { FeatureFlagEntry, ModuleValues, TranslationTable } from '@veltra/framework/moduleManager'
import type { PageScreen, StackScreen } from './createStack'
import type { Link } from './Link'
import type { SlotComponents } from './slots'

/** What a link can lead to while a sheet is open, which then closes. */
type PageStack =
  /** Pages over the tab bar, which any tab can open. */
  | 'modal'
  /** The tabs themselves, each under its route. */
  | 'tabs'
  /** The tab of the account, with the settings. */
  | 'account'

/** The stacks of the app's shell, to which features add their screens. */
export type ShellStack =
  /** Opened by name from anywhere, above the screen that the user sees. */
  | 'root'
  | PageStack
  /** The way into the app for who is signed out. */
  | 'login'
  /** The steps of the sign-in. */
  | 'signIn'
  /** The steps from a stranger to an account. */
  | 'signUp'
  /** The steps by which the user says who they are. */
  | 'verification'
  /** The ways in and out for money. */
  | 'funding'

/**
 * All that a feature adds to the app. Its `index.ts` exports one such record, and the app's list of features names it in
 * one line. The record comes with the start of the app, so it holds reducers and texts, but only loads screens and effects.
 */
export interface Feature {
  /** Its part of the state tree, each slice under its key. */
  slices?: ModuleValues['reducers']
  /** Effects that the first screen needs. */
  startEffects?: readonly Effect[]
  /** All other effects, which start once the first screen is drawn. */
  effects?: () => Promise<{ effects: readonly Effect[] }>
  flags?: Record<string, FeatureFlagEntry>
  /** Flags whose values are the variants of an experiment. */
  experiments?: readonly string[]
  screens?: { [Stack in ShellStack]?: readonly (Stack extends PageStack ? PageScreen : StackScreen)[] }
  links?: readonly Link[]
  /** What it shows on the screens of other features, made with `lazyScreen`. */
  slots?: Partial<SlotComponents>
  /** In English; the other languages have one file each for all features. */
  texts?: { en: TranslationTable }
  /** Its own components with their variants, by title, for the gallery. */
  gallery?: () => Promise<{ gallery: Readonly<Record<string, ComponentType>> }>
}
