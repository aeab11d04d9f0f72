import { mapValues } from 'es-toolkit/object'
import { isEmptyObject } from 'es-toolkit/predicate'
import { errorReporting } from '@veltra/platform/errorReporting'
import { onOtherTabs } from '@veltra/platform/otherTabs'
import { createAction, type Action } from './createAction'
import { mergeField, type News } from './sharedRecord'

/** Another tab has changed stored fields of a slice. */
const storedElsewhere = createAction('persist/STORED_ELSEWHERE', (key: string, news: News) => ({ key, news }))

export const isStoredElsewhere = (action: Action): action is ReturnType<typeof storedElsewhere> =>
  action.type === storedElsewhere.type

/** What has changed here meanwhile, and is not stored yet, stays. */
export const mergeNews = (state: Readonly<Record<string, unknown>>, news: News) =>
  mapValues(news, ({ before, now }, field) => {
    const here = JSON.stringify(state[field])
    const text = here === undefined || here === before ? now : mergeField(before, here, now)
    return text === undefined ? undefined : (JSON.parse(text) as unknown)
  })

interface Reader {
  /** Of the slice. */
  readonly key: string
  readonly readNews: () => Promise<News>
}

const readers: Reader[] = []
export const addReader = (reader: Reader) => void readers.push(reader)

/** Settings and sent orders are the user's, and so of all tabs. */
export const followOtherTabs = (dispatch: (action: Action) => void) => {
  const read = async ({ key, readNews }: Reader) => {
    const news = await readNews()
    if (!isEmptyObject(news)) dispatch(storedElsewhere(key, news))
  }
  return onOtherTabs(storageKey => {
    const concerned = readers.filter(({ key }) => !storageKey || storageKey.endsWith(`persist:${key}`))
    Promise.all(concerned.map(read)).catch(errorReporting.captureException)
  })
}
