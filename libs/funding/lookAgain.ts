import { asyncScheduler, firstValueFrom, timer, type SchedulerLike } from 'rxjs'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'

const PAUSE_IN_MS = 1000

/**
 * Looks for what the exchange may have done although its answer was lost. Its lists come late, so nobody gives up before they
 * can't be.
 */
export const lookAgain = async <Found>(
  look: () => Promise<Found | undefined>,
  scheduler: SchedulerLike = asyncScheduler,
  endsAt = scheduler.now() + SETTLED_AFTER_MS,
): Promise<Found | undefined> => {
  const found = await look()
  if (found !== undefined || scheduler.now() >= endsAt) return found
  await firstValueFrom(timer(PAUSE_IN_MS, scheduler))
  return lookAgain(look, scheduler, endsAt)
}
