import { ignoreElements, mergeMap, startWith } from 'rxjs'
import { recordError } from '@veltra/app-shared/recordError'
import type { Effect } from '@veltra/framework/effects'
import { sessionChange$ } from '@veltra/framework/session'
import { deletePickedFiles } from '@veltra/platform/files'

/** Screens delete their pictures themselves, unless the app was ended before. */
const deleteLeftPictures$: Effect = () =>
  sessionChange$.pipe(
    startWith(undefined),
    mergeMap(() => deletePickedFiles().catch(recordError)),
    ignoreElements(),
  )

export const effects = [deleteLeftPictures$]
