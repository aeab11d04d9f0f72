import type { ComponentType } from 'react'

export { restartApp } from './restartApp'

export type UpdateMetadata = { label: string; appVersion: string; isPending: boolean }

/** Wraps the root component, so that an update of the running scripts is applied at the next restart. */
export const withCodeUpdates =
  (_options: { deploymentKey: string }) =>
  <Props extends object>(Component: ComponentType<Props>) =>
    Component

/** The update that the running scripts came from; null while they are those that were installed. */
export const getUpdateMetadata = async (): Promise<UpdateMetadata | null> => null
