import i18next from 'i18next'
import { distinctUntilChanged, filter, from, ignoreElements, map, switchMap, tap } from 'rxjs'
import type { Effect } from '@veltra/framework/effects'
import { whenIdle } from '@veltra/platform/whenIdle'
import { appSharedRehydrated } from '../../appShared/selectors'
import { phraseOverTheAirEnvSelector } from '../../flags/selectors'
import { i18NextService } from '../i18NextService'
import { PhrasePlugin } from './PhrasePlugin'

/** Tells the plug-ins of corrected texts when the remote flag switches them on, off or to another environment. */
export const phraseOTAFeatureFlagWatcher$: Effect = (_, state$) =>
  from(i18NextService.awaitInit()).pipe(
    switchMap(() => state$),
    filter(appSharedRehydrated),
    map(phraseOverTheAirEnvSelector),
    distinctUntilChanged(),
    // The texts that the app was built with do for the first screen.
    switchMap(async environment => (await whenIdle(), environment)),
    tap(environment => {
      for (const plugin of i18next.modules?.external ?? []) {
        if (plugin instanceof PhrasePlugin) plugin.updatePhraseEnv(environment)
      }
    }),
    ignoreElements(),
  )
