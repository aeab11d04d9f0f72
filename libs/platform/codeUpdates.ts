import { reloadAppAsync } from 'expo'
import type { ComponentType } from 'react'

export type UpdateMetadata = { label: string; appVersion: string; isPending: boolean }

/** Lets updates of the running scripts in at the next restart. The local build brings its scripts with it and has none. */
export const withCodeUpdates =
  (_options: { deploymentKey: string }) =>
  <Props extends object>(Component: ComponentType<Props>) =>
    Component

/** The update that the running scripts came from, or null. */
export const getUpdateMetadata = async (): Promise<UpdateMetadata | null> => null

export const restartApp = () => reloadAppAsync()
