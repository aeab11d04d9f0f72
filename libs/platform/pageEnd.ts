import { NEVER, type Observable } from 'rxjs'

/** Only a browser lets code run on in a page that goes. */
export const pageEnd$: Observable<unknown> = NEVER
