/*
 * Builds the framed illustrations for both themes when the module loads, and picks a set by the
 * current theme. Each drawing except Warning sits behind a lazy import, which starts when the
 * picture first renders. Both sets wrap the same drawings, so light and dark share the loaded code
 * and differ only in colours.
 */
import { lazy, type ComponentType } from 'react'
import { useTheme, type ThemeName } from '../theme'
import type { PictureColors } from './colors'
import { createPicture } from './Picture'
import { Warning } from './pictures/Warning'

type Drawing = ComponentType<PictureColors>

/**
 * Takes the place of a drawing whose import failed, so the frame stays and no error reaches the
 * screen. React keeps what a lazy component resolved to, so the picture isn't fetched again on a
 * later render.
 */
const NOTHING: Drawing = () => null

/** A screen is worth more than its picture, which may not arrive. */
const load = (loadDrawing: () => Promise<Drawing>): Drawing =>
  lazy(async () => ({ default: await loadDrawing().catch(() => NOTHING) }))

/**
 * These keys are the names callers use: the name type, both theme sets and the list of names all
 * follow from them.
 */
const DRAWINGS = {
  staking: load(() => import('./pictures/Staking').then(module => module.Staking)),
  noTrade: load(() => import('./pictures/NoTrade').then(module => module.NoTrade)),
  favorites: load(() => import('./pictures/Favorites').then(module => module.Favorites)),
  /** Tells of a lost connection too, and so is always there. */
  warning: Warning,
  veltra: load(() => import('./pictures/Mark').then(module => module.Mark)),
  veltraLoader: load(() => import('./pictures/Loader').then(module => module.Loader)),
  tfa: load(() => import('./pictures/Tfa').then(module => module.Tfa)),
  yubikey: load(() => import('./pictures/YubiKey').then(module => module.YubiKey)),
  staticTfa: load(() => import('./pictures/StaticTfa').then(module => module.StaticTfa)),
  approveNewDevice: load(() => import('./pictures/ApproveNewDevice').then(module => module.ApproveNewDevice)),
  verificationUnlock: load(() =>
    import('./pictures/VerificationUnlock').then(module => module.VerificationUnlock),
  ),
  email: load(() => import('./pictures/Email').then(module => module.Email)),
  deposit: load(() => import('./pictures/Deposit').then(module => module.Deposit)),
  futures: load(() => import('./pictures/Futures').then(module => module.Futures)),
  spotCoin: load(() => import('./pictures/SpotCoin').then(module => module.SpotCoin)),
  security: load(() => import('./pictures/Security').then(module => module.Security)),
  globe: load(() => import('./pictures/Globe').then(module => module.Globe)),
  checkMark: load(() => import('./pictures/CheckMark').then(module => module.CheckMark)),
  notifications: load(() => import('./pictures/Notifications').then(module => module.Notifications)),
  earn: load(() => import('./pictures/Earn').then(module => module.Earn)),
}

export type IllustrationName = keyof typeof DRAWINGS

/**
 * Only veltra goes without a backdrop. The cast restores the key names, which Object.fromEntries
 * drops from its type.
 */
const frameAll = (theme: ThemeName) =>
  Object.fromEntries(
    Object.entries(DRAWINGS).map(([name, drawing]) => [
      name,
      createPicture(drawing, theme, name !== 'veltra'),
    ]),
  ) as Record<IllustrationName, ComponentType>

/**
 * Made once, outside any render: components created during a render would be new types to React
 * each time and would remount.
 */
const ILLUSTRATIONS = { light: frameAll('light'), dark: frameAll('dark') }

/** Every picture by its name, in the colours of the theme. Each fills its parent. */
export const useIllustrations = () => ILLUSTRATIONS[useTheme()]

export const ILLUSTRATION_NAMES = Object.keys(DRAWINGS) as IllustrationName[]
