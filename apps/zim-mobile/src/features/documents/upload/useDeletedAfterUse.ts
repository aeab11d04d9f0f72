import { useEffect } from 'react'
import { deletePicture } from './pictures'

/** Deletes a picture once another takes its place or the screen around is left, unless it is still being sent. */
export const useDeletedAfterUse = (uri?: string) =>
  useEffect(() => (uri ? () => void deletePicture(uri) : undefined), [uri])
